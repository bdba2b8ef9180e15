/** Who is found where, of those who keep a window or an empty page: places of `scene/`. */
const people = {
  agency: 'TalentMarket',
  arcade: 'GameBoss',
  bank: 'BankClerk',
  beach: 'MusselKeeper',
  club: 'ChessOwner ChessOldMan',
  classroom: 'NPCTeacher NPCDrivingCoach Examiner',
  fields: 'Agronomist RanchOwner',
  hospital: 'NPCYiSheng FirstAidDoctor',
  hotel: 'NPCHotel',
  massage: 'Massage Masseur NPCTingEr',
  museum: 'NPCMuseum',
  office: 'NPCEstateAgency GuardChief baoan CarSeller StationMaster Director',
  park: 'NPCBeggar NPCSnackPark NPCFishPark NPCTreasurePark NPCBadmintonBoy NPCGodizhulaotou NPCGoBangGenius',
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

const places = new Map(Object.entries(people).flatMap(([place, names]) => names.split(' ').map((who) => [who, place])));

/** Nothing for those who come along, such as the player: they are wherever he is. */
export const placeOf = (who: string): string | undefined => places.get(who);
