using Wire = vorlat.messages;

namespace ClientCore;

/// <summary>The pets that the player owns: which are in the yard, and what they wear.</summary>
public sealed partial class PetSetting : ISettingInterface
{
    /// <summary>Every owned pet, in the order of their arrival.</summary>
    public readonly OrderedDictionary<int, PetData> petDict = [];

    /// <summary>
    /// Those that can be shown. Others came with a newer version, or with a pack that has gone, and wait for it to come back.
    /// </summary>
    public int[] Known => [.. petDict.Keys.Where(TableDB.Singleton.PetTable.ContainsRow)];

    /// <summary>The pets in the yard, in the order in which they were let out.</summary>
    public readonly List<int> curPlayList = [];

    /// <summary>Gives the player a pet, once.</summary>
    public void obtainPet(int id)
    {
        if (petDict.ContainsKey(id)) return;
        GameRecord.Singleton.SaveUser(true);
        petDict.Add(id, new PetData { id = id });
        GameRecord.Singleton.SavePet();
        Task.Singleton.onTaskFinised(E_TASK_TYPE.NEW_PLAYER, E_TASK_CONDITIONS_TYPE.GET_PET, id, 1, false);
        Task.Singleton.onTaskFinised(E_TASK_TYPE.NEW_PLAYER, E_TASK_CONDITIONS_TYPE.GET_PET_COUNT, 0, 1, true);
    }

    /// <summary>Lets a pet out into the yard.</summary>
    public void setPetOn(int id)
    {
        if (!petDict.TryGetValue(id, out PetData? pet))
        {
            ToolsFunctions.LogError($"setPetOn error! id error:{id}");
            return;
        }
        pet.isPlay = true;
        if (!curPlayList.Contains(id)) curPlayList.Add(id);
        GameRecord.Singleton.SavePet();
    }

    /// <summary>Takes a pet in from the yard.</summary>
    public void setPetOff(int id)
    {
        if (!curPlayList.Remove(id)) ToolsFunctions.LogError($"setPetOff error! id error:{id}");
        if (!petDict.TryGetValue(id, out PetData? pet)) return;
        pet.isPlay = false;
        GameRecord.Singleton.SavePet();
    }

    public void Parse(string s)
    {
        Clear();
        if (s == "") return;
        try
        {
            RecordText.ReadList<PetData>(s, Add);
        }
        finally
        {
            InitPetDressUp();
        }
    }

    public string Format()
    {
        NoteDresses();
        return RecordText.WriteList(petDict.Values);
    }

    public void Clear()
    {
        petDict.Clear();
        curPlayList.Clear();
        _dressItemPetDict.Clear();
    }

    /// <summary>Takes over the server's copy.</summary>
    public void SetPetData(IEnumerable<Wire.Pet> petList)
    {
        Clear();
        foreach (Wire.Pet pet in petList) Add(pet);
        InitPetDressUp();
    }

    /// <summary>Adds the pets of the server's copy that are missing here; false when there are none.</summary>
    public bool TakeMissing(IEnumerable<Wire.Pet> petList)
    {
        Wire.Pet[] missing = [.. petList.Where(pet => !petDict.ContainsKey(pet.id))];
        if (missing.Length == 0) return false;
        NoteDresses();
        foreach (Wire.Pet pet in missing) Add(pet);
        InitPetDressUp();
        return true;
    }

    /// <summary>The copy for the server; what a pet wears reaches it once the record has been written.</summary>
    public List<Wire.Pet> convertToDBData() =>
    [
        .. petDict.Values.Select(pet => new Wire.Pet
        {
            id = pet.id,
            isPlay = pet.isPlay ? 1 : 0,
            isCheckInManual = pet.isCheckInManual ? 1 : 0,
            hatItemID = pet.hatItemID,
            glassItemID = pet.glassItemID,
            decorItemID = pet.decorItemID,
        }),
    ];

    private void NoteDresses()
    {
        foreach (PetData pet in petDict.Values) (pet.hatItemID, pet.glassItemID, pet.decorItemID) = pet.Worn;
    }

    private void Add(Wire.Pet pet) => Add(new PetData
    {
        id = pet.id,
        isPlay = pet.isPlay == 1,
        isCheckInManual = pet.isCheckInManual == 1,
        hatItemID = pet.hatItemID,
        glassItemID = pet.glassItemID,
        decorItemID = pet.decorItemID,
    });

    private void Add(PetData pet)
    {
        if (petDict.TryAdd(pet.id, pet) && pet.isPlay) curPlayList.Add(pet.id);
    }

    /// <summary>One owned pet.</summary>
    public sealed class PetData
    {
        public int id;
        public bool isPlay;
        public bool isCheckInManual;
        public int hatItemID;
        public int glassItemID;
        public int decorItemID;

        /// <summary>What the pet wears, by dress type. The three ids follow when the record is written.</summary>
        public int[] dressItem = new int[3];

        internal (int Hat, int Glasses, int Decoration) Worn => (dressItem[0], dressItem[1], dressItem[2]);
    }
}
