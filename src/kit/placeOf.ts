/** Pictures of `scene/` behind the people at windows and on empty pages. Each picture has the map names of the people who belong there. */
const people = {
  agency: 'TalentMarket',
  arcade: 'GameBoss',
  bank: 'BankClerk',
  beach: 'MusselKeeper',
  club: 'ChessOwner ChessOldMan',
  classroom: 'NPCTeacher NPCDrivingCoach Examiner',
  fields: 'Agronomist RanchOwner',
  hospital: 'NPCYiSheng FirstAidDoctor',
  hotelDay: 'NPCHotel',
  massage: 'Massage Masseur NPCTingEr',
  museum: 'NPCMuseum',
  office: 'NPCEstateAgency GuardChief baoan CarSeller Director',
  park: 'NPCBeggar NPCSnackPark NPCFishPark NPCTreasurePark NPCBadmintonBoy NPCGodizhulaotou NPCGoBangGenius',
  platform: 'StationMaster',
  restaurant: 'Maimaiti waiter',
  river: 'NPCFishMan Ferrywoman',
  salon: 'NPCTony',
  site: 'NPCGongtou NPCBrickWorker1 NPCBrickWorker2 NPCBrickWorker3 NPCBrickWorker4',
  store: 'NPCStore Supermarket FurnitureSeller',
  studio: 'NPCxiaoye Streamer',
  village: 'VillageHead Fugui',
  warehouse: 'ExpressChief DeliveryPerson FactoryHead MoverChief NPCRecycle NPCRecycleWife NPCRepair',
  woods: 'NPCWoodSeller',
} as const;

/** Pictures behind talks inside houses, each with the map names of its houses. A name with `game/` is the room of that house's own games. */
const houses = {
  agency: 'TalentMarket',
  arcade: 'Arcade',
  bank: 'Bank',
  barn: 'RanchBreed RanchPlace',
  cats: 'PetHouse',
  centre: 'ConvenienceCenter',
  classroom: 'School',
  club: 'Qishe',
  fields: 'AgriculturalCenter',
  hall: 'Auction',
  home: 'RentNew',
  hospital: 'linic Hospital',
  internetBar: 'InternetBar',
  lobby: 'Hotel',
  massage: 'Massage',
  museum: 'Museum',
  office: 'GameCompany HouseAgent SecurityCompany',
  platform: 'TrainStation',
  restaurant: 'RestaurantChina',
  salon: 'HairSalon',
  store: 'SuperMarket Bookshop FurnitureShop',
  studio: 'LiveStudio',
  underground: 'Subway2',
  warehouse: 'Express MaterialsFactory MaterialsShop ProcessingPlant',
  wedding: 'Marriage',
  'game/antiques/pavilion': 'jianbaoge',
  'game/antiques/shop': 'Antique',
  'game/clothes/room': 'clothes',
  'game/garage/showroom': 'XingHuo',
  'game/garage/workshop': 'CarRent Repair',
  'game/mussel/shop': 'Mussel',
  'game/stonehall/hall': 'StoneShop',
} as const;
/** A room in which a talk can take place. */
export type Inside = keyof typeof houses;

const byName = <P extends string>(list: Readonly<Record<P, string>>): ReadonlyMap<string, P> =>
  new Map((Object.entries(list) as [P, string][]).flatMap(([place, names]) => names.split(' ').map((name) => [name, place] as const)));
const places = byName(people);
const insides = byName(houses);

/** Returns the picture behind a person; undefined for the player and their companions, who are wherever the player is. */
export const placeOf = (who: string): string | undefined => places.get(who);
/** Returns the picture of a house's inside, by the name of the house on the map. */
export const insideOf = (house: string) => insides.get(house.replace(/^Building/, ''));
