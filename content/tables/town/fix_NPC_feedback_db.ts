/*
 * Builds one row for each person, cart, house and thing that answers the player. `answers` holds
 * the defaults, and the small helpers around it put their own values on top, then those of the
 * caller, so the most special value wins. Names of houses and the reach of their fronts come from
 * the city plan, while people and things are named here. The plan is read as the module loads, so
 * `found` has to be filled before the first `house` is called.
 */
import { places } from '#content/city/plan';
import { passerbyTag, passersBy } from '#content/goods/passersBy';
import { rows } from '@/cfg';
import type { FixNpcFeedbackRow } from '@/game/town/rows';

// Who and what answers from the first day on. People who come and go with their own story bring their row with it, in their feature:
// without a row nobody sees them.

const taken = [
  ['姑娘写的字真好看。', '行，我拿回去垫桌脚。', '给我两张。'],
  ['好，我帮你贴墙上。', '字挺大，我看得清。', '放这儿吧。'],
  ['正好缺张纸。', '讲的什么？我慢慢看。', '谢谢啊。'],
];
/**
 * Picked by the remainder of the id, just like `taken`: person 4 gets the second group of both,
 * because 4 % 3 is 1. The same person in the park speaks from another group, since a thousand more
 * shifts the remainder by one. Neither list may be empty, or the lookup gives undefined.
 */
const refused = [
  ['手上有油，拿不了。', '昨天拿过了。', '下回吧。'],
  ['我不识字，真的。', '忙着呢。', '给后面那位。'],
  ['家里已经一沓了。', '不要不要。', '你自己留着。'],
];

/**
 * The base of all rows: somebody who takes no leaflets, can't be punished and has no condition.
 * `more` comes last and replaces whole fields, so a `category` given there isn't joined with the
 * one here. `statisPoint` follows the id, 20004 for id 4, and therefore changes whenever an id
 * does.
 */
const answers = (id: number, npcTag: string, npcName: string, more: Partial<FixNpcFeedbackRow> = {}): FixNpcFeedbackRow => ({
  id,
  npcTag,
  npcName,
  Condition: '',
  interactiveDisX: 100,
  interactiveDisY: 80,
  titleOffsetX: 0,
  titleOffsetY: 120,
  effX: 0,
  effY: 0,
  dialogueOffsetX: 0,
  dialogueOffsetY: 130,
  statisPoint: 20_000 + id,
  bCanPunish: false,
  category: [],
  bCanLoveFlyer: false,
  receiveFlyerRatio: 0,
  receiveFlyerDialuges: [],
  rejectFlyerDialogues: [],
  ...more,
});

/** Takes leaflets two times in three. */
export const person = (id: number, tag: string, name: string, more: Partial<FixNpcFeedbackRow> = {}) =>
  answers(id, tag, name, {
    bCanLoveFlyer: true,
    receiveFlyerRatio: 0.65,
    receiveFlyerDialuges: taken[id % taken.length]!,
    rejectFlyerDialogues: refused[id % refused.length]!,
    ...more,
  });
/** Stands on the pavement, and the patrol looks whether it may. */
const cart = (id: number, tag: string, name: string) => person(id, tag, name, { bCanPunish: true, category: ['LOVE_FOOD'] });

/**
 * Places by name, for `house` to look up. If two places had the same name, the later one would
 * win. People of the plan aren't in here, so their tags can't be passed to `house`.
 */
const found = new Map(
  Object.values(places)
    .flat()
    .map((place) => [place.name, place] as const),
);
/** What lies flat has its name over the head of who stands on it. */
const HEAD = 120;
/** Answers along its whole front, under the name on its board. */
const house = (id: number, tag: string, more: Partial<FixNpcFeedbackRow> = {}) => {
  // The tag must be a place on the plan. With an unknown one this line throws while the table
  // loads, before any check can report it. A place without a sign gets an empty name, which the
  // checks of the town do report.
  const { sign = '', width, height } = found.get(tag)!;
  // Half the width and 30 more on either side: a front of 300 answers up to 180 from its middle.
  // The name sits at the height of the house, but never below 120 or above 200: a height of 90
  // gives 120, 160 stays, 350 gives 200. A caller's `below` isn't held to these limits, as `more`
  // comes after them; that is how 92 and 110 are possible.
  return answers(id, tag, sign, {
    interactiveDisX: width / 2 + 30,
    interactiveDisY: 110,
    titleOffsetY: Math.max(HEAD, Math.min(height, 200)),
    ...more,
  });
};
/** Has no front: one stands before it. */
const thing = (id: number, tag: string, name: string) => answers(id, tag, name, { interactiveDisX: 90, interactiveDisY: 90 });
/**
 * Passing only `below(...)` keeps the food category, because the two set different fields.
 */
const restaurant = (id: number, tag: string, more: Partial<FixNpcFeedbackRow> = {}) => house(id, tag, { category: ['LOVE_FOOD'], ...more });
/** Where a board hangs high, the name has room below it. */
const below = (titleOffsetY: number) => ({ titleOffsetY });

/**
 * Ids lie in blocks that must not run into each other: people below 101, houses from 101 to 181,
 * things on the ranch from 191, people in the park from 1001 and passers-by from 2001. The number
 * in a passer-by's tag starts at 1, so the first is id 2001 with `passerbyTag(1)`. Both follow the
 * order of `passersBy`: a new one in the middle would renumber all after it. Turning off
 * `bCanLoveFlyer` for id 18 leaves her ratio and answers in the row.
 */
export default rows('fix_NPC_feedback_db', 'common', [
  person(4, 'NPCqiaoqiyue', '七月'),
  person(8, 'NPCGongtou', '雷叔'),
  person(9, 'NPCDrivingCoach', '严教练', { open: [10, 17] }),
  person(10, 'NPCBrickWorker1', '石大勇'),
  person(11, 'NPCTingEr', '婷儿'),
  person(12, 'NPCBrickWorker3', '高老三'),
  person(13, 'NPCHotel', '宋姐', { keeps: 'BuildingHotel' }),
  cart(16, 'NPCBaozi', '袁嫂'),
  cart(17, 'NPCNoodles', '汤婶'),
  // The leaflets are hers.
  person(18, 'NPCGuDaVuz', '雨烟', { bCanLoveFlyer: false }),
  cart(19, 'NPCGuokui', '邱师傅'),
  cart(20, 'NPCSweetPotate', '暖叔'),
  cart(21, 'NPCTangRen', '唐老爹'),
  cart(22, 'NPCBaomihua', '花爷'),
  person(23, 'NPCantiquerian', '白先生', { keeps: 'BuildingAntique' }),
  person(24, 'NPCYiSheng', '陆医生', { keeps: 'Buildinglinic' }),
  person(28, 'NPCRecycle', '柴叔', { keeps: 'BuildingRecycle' }),
  person(29, 'NPCRecycleWife', '柴婶'),
  person(30, 'NPCStore', '小贾'),
  person(31, 'NPCFishMan', '鲁伯'),
  person(32, 'NPCTony', '托尼老师', { keeps: 'BuildingHairSalon' }),
  person(33, 'NPCBeggar', '老七'),
  person(34, 'NPCGuanjia', '沈伯'),
  person(35, 'NPCFugui', '金富贵'),
  person(36, 'NPCEstateAgency', '洪经理', { keeps: 'BuildingHouseAgent' }),
  person(37, 'NPCxiaoye', '小叶'),
  answers(40, 'NPCJiqirenXiaoGuang', '小光'),
  person(41, 'NPCxiaosheng', '小盛'),
  person(42, 'NPCxiaolan', '小兰'),
  person(43, 'NPCMaimaiti', '麦麦提', { keeps: 'BuildingNightMarket' }),
  person(44, 'NPCToilet', '翟姨', { keeps: 'BuildingToilet' }),
  person(45, 'NPCMassage', '梅姐', { keeps: 'BuildingMassage' }),
  person(47, 'NPCGodizhulaotou', '葛老爷子'),
  person(48, 'NPCGoBangGenius', '小枰'),
  person(50, 'NPCSinger', '阿澈'),
  person(51, 'NPCBadmintonBoy', '小羽'),
  person(55, 'NPChunsha', '苏姐', { keeps: 'BuildingMarriage' }),
  person(71, 'NPCChessCommunicationPart', '段老师'),
  person(72, 'NPCRepair', '谢师傅', { keeps: 'BuildingRepair' }),
  person(73, 'NPCWoodSeller_1', '大木头'),
  person(74, 'NPCWoodSeller_2', '小木头'),

  // The same people in the big park: a thousand more than their own number.
  person(1023, 'NPCantiquerianPark', '白先生'),
  person(1047, 'NPCGodizhulaotouPark', '葛老爷子'),
  person(1048, 'NPCGoBangGeniusPark', '小枰'),
  person(1071, 'NPCChessCommunicationPartPark', '段老师'),

  // Who walks the streets, from 2001 on.
  ...passersBy.map(({ name }, i) => person(2001 + i, passerbyTag(i + 1), name)),

  // Houses and things, from 101 on.
  house(101, 'BuildingConstrabutionSite'),
  house(102, 'BuildingYongXingConstruction'),
  house(103, 'BuildingMaterialsShop'),
  house(104, 'BuildingTalentMarket'),
  house(105, 'BuildingHotel'),
  restaurant(107, 'BuildingRestaurantChina'),
  house(108, 'BuildingHospital'),
  house(109, 'BuildingBank'),
  house(110, 'Buildingclothes'),
  house(111, 'BuildingSuperMarket'),
  house(112, 'BuildingConvenienceCenter'),
  house(113, 'BuildingMarriage'),
  house(114, 'Buildinglinic'),
  house(115, 'BuildingSubway2'),
  house(116, 'BuildingLoyaltyShop'),
  house(117, 'BuildingZhongLou', below(146)),
  house(118, 'Bulletinboard'),
  house(119, 'BuildingPostbox'),
  house(120, 'BuildingPark'),
  house(121, 'BuildingRentedhouse'),
  house(122, 'BuildingHairSalon'),
  house(123, 'BuildingMassage'),
  house(124, 'BuildingHouseAgent'),
  house(125, 'BuildingToilet'),
  restaurant(126, 'BuildingNightMarket', below(110)),
  restaurant(127, 'BuildingRestaurantWest'),
  house(128, 'BuildingFurnitureShop'),
  house(129, 'BuildingArcade'),
  house(130, 'BuildingRobotFight'),
  house(131, 'BuildingBath'),
  house(132, 'BuildingExpress'),
  house(133, 'BuildingStall'),
  house(134, 'BuildingInternetBar'),
  house(135, 'BuildingGameCompany'),
  house(136, 'BuildingSchool'),
  house(137, 'BuildingBreakfast', { open: [7, 10] }),
  house(138, 'BuildingLiveStudio'),
  house(139, 'BuildingMaterialsFactory'),
  house(140, 'BuildingProcessingPlant'),
  house(141, 'BuildingWarehouse'),
  house(142, 'BuildingRecycle'),
  house(143, 'BuildingWoodYard'),
  house(144, 'BuildingSanitation'),
  house(145, 'BuildingAgriculturalCenter'),
  house(146, 'BuildingRobotShop'),
  house(147, 'BuildingQishe'),
  house(148, 'BuildingAntique'),
  house(149, 'Buildingjianbaoge'),
  house(150, 'BuildingJewelryShop'),
  house(151, 'BuildingAuction'),
  house(152, 'BuildingStoneShop'),
  house(153, 'BuildingPetHouse'),
  house(154, 'BuildingMuseum'),
  house(155, 'BuildingParkBig'),
  house(156, 'BuildingSeafoodMarket'),
  house(157, 'BuildingMussel'),
  house(158, 'BuildingSeaStation'),
  house(159, 'BuildingMoveHouseCompany'),
  house(160, 'BuildingRepair'),
  house(161, 'BuildingGasStation'),
  house(162, 'BuildingCarRent'),
  house(163, 'BuildingXingHuo'),
  house(164, 'BuildingDrivingSchool'),
  house(165, 'BuildingYongxingXiaoqu'),
  house(166, 'BuildingSecurityCompany'),
  house(167, 'BuildingDiversion'),
  house(168, 'BuildingWholesale'),
  house(169, 'BuildingQingshuiyuan'),
  house(170, 'BuildingWenyou'),
  house(171, 'BuildingRentNew'),
  house(172, 'BuildingNewPlace'),
  house(173, 'BuildingYangguang'),
  house(174, 'BuildingTrainStation'),
  house(175, 'BuildingBusStop'),
  house(176, 'BuildingRanchPlace'),
  house(177, 'BuildingRanchBreed'),
  house(178, 'BuildingFelling', below(92)),
  house(179, 'BuildingPeachGarden'),
  house(180, 'BuildingOreWorkshop'),
  house(181, 'BuildingSubway'),

  // On the ranch
  thing(191, 'BuildingRanchCowshedSign', '牛棚'),
  thing(192, 'BuildingRanchSheepfoldSign', '羊圈'),
  thing(193, 'BuildingRanchDogRoom', '狗屋'),
  thing(194, 'BuildingRanchPhongraph', '留声机'),
  thing(195, 'BuildingRanchWaterPool', '水池'),
]);
