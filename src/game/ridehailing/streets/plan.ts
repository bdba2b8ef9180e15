/** Half the width of a street without its pavement: one lane, wide enough for beginners. */
export const HALF = 124;
export const WALK = 66;
/** Length of a parking place along the street. */
export const BAY = 640;
/** Map units from the middle of a junction to its stop lines. */
export const STOP_LINE = HALF + 46;

/** `ALONG`: y of the streets along the river 永河, from the river up. `UP`: x of the streets that join them, from west to east. */
export const ALONG = [-3600, 0, 3600] as const;
export const UP = [-7200, -2400, 2400, 7200] as const;

/** A place where customers wait or want to go. All places lie on the upper side of a street. */
export interface StreetPlace {
  name: string;
  /** The name on its sign and on the maps. */
  says: string;
  house: string;
  x: number;
  y: (typeof ALONG)[number];
}

/** `LANDMARKS`: two places by which the maps are aligned with the streets. They must differ in x and in y. */
export const LANDMARKS = ['university', 'carRent'] as const;
export const [GAS_STATION, CAR_RENT] = ['gasStation', 'carRent'] as const;

export const places: readonly StreetPlace[] = [
  { name: 'trainStation', says: '永兴站', house: 'TrainStation', x: -5900, y: 3600 },
  { name: 'university', says: '学校', house: 'School', x: -3700, y: 3600 },
  { name: 'villa', says: '文友山庄', house: 'Wenyou', x: 100, y: 3600 },
  { name: 'hospital', says: '医院', house: 'Hospital', x: 3700, y: 3600 },
  { name: 'factory', says: '建材厂', house: 'MaterialsFactory', x: 5900, y: 3600 },

  { name: 'museum', says: '博物馆', house: 'Museum', x: -5800, y: 0 },
  { name: 'market', says: '满满超市', house: 'SuperMarket', x: -3600, y: 0 },
  { name: 'hotel', says: '宾馆', house: 'Hotel', x: -1000, y: 0 },
  { name: 'bank', says: '银行', house: 'Bank', x: 1200, y: 0 },
  { name: CAR_RENT, says: '小滴租车', house: 'CarRent', x: 3800, y: 0 },
  { name: GAS_STATION, says: '加油站', house: 'GasStation', x: 5900, y: 0 },

  { name: 'seafood', says: '海鲜市场', house: 'SeafoodMarket', x: -5700, y: -3600 },
  { name: 'nightMarket', says: '老街夜市', house: 'NightMarket', x: -3600, y: -3600 },
  { name: 'bath', says: '大众澡堂', house: 'Bath', x: 0, y: -3600 },
  { name: 'homes', says: '永兴小区', house: 'YongxingXiaoqu', x: 3700, y: -3600 },
  { name: 'newTown', says: '永兴新区', house: 'NewPlace', x: 5900, y: -3600 },
];

/** `HOMES`: number of pictures of homes. `neighbours`: other houses of the town, each of which stands once among the homes. */
export const HOMES = 8;
export const neighbours = (
  'Breakfast Store HairSalon RentNew TalentMarket Express Rentedhouse clothes Massage InternetBar PetHouse FurnitureShop RestaurantChina Qishe ' +
  'RobotShop Yangguang Arcade JewelryShop Qingshuiyuan RestaurantWest linic Antique MaterialsShop LiveStudio Marriage StoneShop Toilet ' +
  'GameCompany Wholesale LoyaltyShop HouseAgent Auction SecurityCompany ConvenienceCenter'
).split(' ');
