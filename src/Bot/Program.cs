using System.Diagnostics;
using Bot;

Stage.Open();
string name = args[0];
int count = int.Parse(args[1]);
var level = new Level(name);
var watch = Stopwatch.StartNew();
long ticks = 0;
int won = 0;
for (int seed = 1; seed <= count; seed++)
{
    var game = new Try(level, seed);
    bool good = new Player(Temper.Careful, seed).Play(game);
    ticks += game.Ticks;
    if (game.IsWon) won++;
    if (count <= 20) Console.WriteLine($"{seed} {good} {game.IsWon} {game.StepsLeft} {game.Ticks} {GridManager.Instance().targetManager.getScore()} left {Goals.Current.Left}");
    if (Stage.Faults.Count > 0) { Console.WriteLine(Stage.Faults[0]); Stage.Forget(); }
}
double cpu = Process.GetCurrentProcess().TotalProcessorTime.TotalSeconds;
Console.WriteLine($"{won} won of {count}; {ticks / 60.0 / cpu:0} times real time; cpu {cpu}");
