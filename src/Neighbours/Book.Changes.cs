namespace Neighbours;

// How the book has become what it is. A file knows how many of the changes it has seen; the others follow when it is opened.
internal sealed partial class Book
{
    /// <summary>Never change one that players have: whatever is new in the book is a change of its own at the end.</summary>
    private static readonly string[] Changes =
    [
        """
        create table if not exists fact (name text primary key, value integer not null) without rowid;
        create table if not exists player (id integer primary key, account text not null unique, key integer not null,
            record blob not null, born integer not null, seen integer not null, lived integer not null,
            company integer not null default 0, locked integer not null default 0, likes integer not null default 0,
            skill real not null default 0.8, inviter integer not null default 0, device integer not null default 0);
        create index if not exists player_key on player (key);
        create table if not exists road (player integer, neighbour integer, level integer not null,
            primary key (player, neighbour)) without rowid;
        create table if not exists friend (player integer, neighbour integer, since integer not null, sent integer not null default 0,
            asked integer not null default 0, ahead integer not null default 0, primary key (player, neighbour)) without rowid;
        create table if not exists mail (id integer primary key autoincrement, player integer not null, sender integer not null,
            type integer not null, time integer not null, text text not null, level integer not null default 0,
            award integer not null default 0, gone integer not null default 0);
        create index if not exists mail_player on mail (player, gone);
        create table if not exists promise (id integer primary key, player integer not null, neighbour integer not null,
            kind integer not null, level integer not null default 0, due integer not null, kept integer not null default 0);
        create index if not exists promise_player on promise (player, kept);
        create table if not exists heart (player integer, home integer, day integer, primary key (player, home, day)) without rowid;
        create table if not exists result (player integer, neighbour integer, level integer, score integer not null,
            primary key (player, neighbour, level)) without rowid;
        create table if not exists week (player integer, week integer, count integer not null, plays integer not null default 0,
            type integer not null, paid integer not null default 0, primary key (player, week)) without rowid;
        create table if not exists code (player integer, code text, kind integer not null, sure integer not null default 0,
            primary key (player, code)) without rowid;
        create table if not exists star (level integer primary key, score integer not null);
        create table if not exists guest (player integer, neighbour integer, chests integer not null default 0,
            primary key (player, neighbour)) without rowid;
        create table if not exists note (player integer not null, kind text not null, name text not null, text text not null,
            unique (player, kind, name));
        """,
        // The clock no longer runs ahead for good.
        "delete from fact where name in ('ahead', 'mended')",
        // How far everybody had come when the day began.
        """
        create table morning (player integer, neighbour integer, level integer not null,
            primary key (player, neighbour)) without rowid;
        insert into morning select * from road;
        """,
    ];

    /// <summary>
    /// With the three changes here, a file at 1 runs Changes[1] and Changes[2] and then stands at
    /// 3. A file whose count is already 3 or more is left as it is.
    /// </summary>
    private void BringUpToDate()
    {
        for (int seen = (int)Number("pragma user_version"); seen < Changes.Length; seen++)
        {
            using Transaction change = Begin();
            // The script and its count share one transaction. Were the count lost after the script
            // had run, the plain "create table morning" would fail at the next opening, as the
            // table would be there already.
            Write(Changes[seen]);
            Write($"pragma user_version = {seen + 1}");
            // If a script throws, the transaction is disposed without this and rolled back, and
            // the constructor closes the file. Changes committed before it stay, and the next
            // opening begins with the one that failed.
            change.Commit();
        }
    }
}
