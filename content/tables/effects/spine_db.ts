import { beasts } from '#art/animals/beasts';
import { birds } from '#art/animals/birds';
import { cast } from '#art/people/cast';
import { passengerLooks } from '#art/people/passengers';
import { residentLooks } from '#art/people/residents';
import { vessels } from '#art/vehicles/dragonBoat';
import { rows } from '@/cfg';

/** File names of the figures whose id differs from their file. */
const named: Record<string, string> = {
  father: 'NPCFather',
  mother: 'NPCMother',
  sister: 'NPCSister',
  npc_07: 'NPCStealPeople',
  npc_21: 'DeliveryPerson',
  npc_22: 'FirstAidDoctor',
  npc_42: 'ExpressChief',
  npc_44: 'NPCGuDaVuzNew',
  zhujue_lifa: 'hair',
  zhujue_maozi: 'headwear',
  zhujue_biaoqing: 'face',
  // People whose figure has the name of their house.
  NPCMassage: 'Massage',
  NPCHouseAgent: 'NPCEstateAgency',
  NPCToilet: 'Toilet',
  NPCMaimaiti: 'Maimaiti',
  NPCFugui: 'Fugui',
  NPCxiaosheng: 'xiaosheng',
  NPCxiaolan: 'xiaolan',
  // The chess players of the square also play in the park, under other ids.
  NPCGoBangGeniusPark: 'NPCGoBangGenius',
  NPCGodizhulaotouPark: 'NPCGodizhulaotou',
  NPCChessCommunicationPartPark: 'NPCChessCommunicationPart',
  NPCantiquerianPark: 'NPCantiquerian',
  petBird: 'bird',
  petCat: 'cat',
  petCattle: 'calf',
  petDog2: 'dogWhite',
  petLion: 'lion',
  petMachineDog: 'dogMachine',
  betaDog: 'dog',
  gou_gray: 'dogBlack',
  TreeCat: 'catGrey',
  NPCLaJiChe: 'lajiche',
  NPCChessTable: 'chessTable',
  petCatBox: 'giftBox',
  TreasurePoint: 'treasure',
  TreasurePoint2: 'treasure',
};
/** Figures that aren't people: vehicles, tools, and other animated things. */
const things = [
  ...'vehicleBack vehicleFront slc tuiche gouwuche mianbaoche lajiche fishRod magnet zhanglang anmo_bq bq_xinqing cj_feng'.split(' '),
  ...'nongzuowu chongzi manghe waterGun catBox car-taxi car-car car-mini car-bus scanGate1 scanGate2 scanGate3 savePoint savePointBack'.split(' '),
  'longzhou',
  ...Object.keys(vessels),
];

export default rows('spine_db', 'common', [
  ...[
    ...Object.keys(cast),
    ...Object.keys(residentLooks),
    ...Object.keys(passengerLooks),
    ...Object.keys(beasts),
    ...Object.keys(birds),
    ...things,
  ].map((id) => ({
    id,
    jsonFileName: `spine/${id}`,
  })),
  ...Object.entries(named).map(([id, figure]) => ({ id, jsonFileName: `spine/${figure}` })),
]);
