/*
 * Derives the size of a neighbour's home and its pets from his row, a level and the tables. The
 * size is settled first because its row says how many pets may play. His own pet leads the list,
 * so it gets a place before the others; pets beyond the room stay listed with isPlay 0.
 */
namespace Neighbours;

/// <summary>The home of a neighbour: it grows with him, and his friends from the levels move in.</summary>
internal sealed class Home
{
    private const int LevelsForARoom = 18;
    private const double DressedPets = 0.5;

    public Home(TableRobot neighbour, int level)
    {
        var tables = TableDB.Singleton;
        // Sizes start at 1: level 17 gives 1, level 18 gives 2, and the number of rows is the
        // ceiling.
        Size = Math.Min(1 + level / LevelsForARoom, tables.HomelandTable.RowCount());
        int room = tables.HomelandTable[Size].m_MaxAnimCount;
        Pets =
        [
            .. tables.PetTable.Rows
                .Where(pet => pet.m_ID == neighbour.m_PetID || pet.m_ObtainLevel > 0 && pet.m_ObtainLevel < level)
                .OrderByDescending(pet => pet.m_ID == neighbour.m_PetID).ThenBy(pet => Chance.Of(neighbour.m_ID, pet.m_ID))
                .Select((pet, place) => Dress(new() { id = pet.m_ID, isPlay = place < room ? 1 : 0 }, pet, neighbour)),
        ];
    }

    public int Size { get; }

    public List<Pet> Pets { get; }

    // About every second pet wears something.
    private static Pet Dress(Pet pet, TablePet row, TableRobot neighbour)
    {
        int[] wardrobe = row.m_CanDressItem ?? [];
        // Dividing by 0.5 doubles the range: with three items a chance of 0.4 picks index 2, while
        // 0.5 gives 3 and leaves the pet undressed. An empty wardrobe gives 0 and is turned away
        // before it is indexed.
        int choice = (int)(wardrobe.Length / DressedPets * Chance.Of(neighbour.m_ID, pet.id));
        if (choice >= wardrobe.Length || !TableDB.Singleton.ItemTable.ContainsRow(wardrobe[choice])) return pet;
        int item = wardrobe[choice];
        switch (TableDB.Singleton.ItemTable[item].m_DressType)
        {
            case 1: pet.hatItemID = item; break;
            case 2: pet.glassItemID = item; break;
            case 3: pet.decorItemID = item; break;
        }
        return pet;
    }
}
