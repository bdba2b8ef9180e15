import { crewBegins } from '#content/goods/crew/way';
import { sitDownBegins } from '#content/goods/love/sitDown';
import { almsBegin } from '#content/goods/series/alms';
import { accountBegins, fundsBegin } from '#content/goods/series/bank';
import { barbecueBegins } from '#content/goods/series/barbecue';
import { carsBegin, legendBegins, rebuildingBegins } from '#content/goods/series/cars';
import { chaseBegins } from '#content/goods/series/chase';
import { cookingBegins } from '#content/goods/series/cooking';
import { didiBegins } from '#content/goods/series/didi';
import { drivingBegins } from '#content/goods/series/driving';
import { farmBegins, genesBegin } from '#content/goods/series/farm';
import { helpBegins, lessonBegins, parentsBegin, wardenBegins } from '#content/goods/series/farmhands';
import { carParkBegins, guardBegins, patrolBegins } from '#content/goods/series/guard';
import { hairBegins } from '#content/goods/series/hair';
import { hairNotesBegin } from '#content/goods/series/hairNotes';
import { houseBegins } from '#content/goods/series/house';
import { massageBegins } from '#content/goods/series/massage';
import { movingBegins } from '#content/goods/series/moving';
import { oreBegins } from '#content/goods/series/ore';
import { moonlightBegins, pearlsBegin } from '#content/goods/series/pearls';
import { petsBegin } from '#content/goods/series/pets';
import { pigsBegin } from '#content/goods/series/pigs';
import { calfBegins, matesBegin, notesBegin, roomBegins, tableBegins } from '#content/goods/series/ranch';
import { riderBegins } from '#content/goods/series/rider';
import { riverBegins } from '#content/goods/series/river';
import { booksBegin, cementBegins, coatsBegin } from '#content/goods/series/shops';
import { stallBegins } from '#content/goods/series/stall';
import { staffBegins, stationBegins } from '#content/goods/series/station';
import { catBegins, dogBegins } from '#content/goods/series/strays';
import { studioBegins } from '#content/goods/series/studio';
import { subwayBegins } from '#content/goods/series/subway';
import { sweepingBegins } from '#content/goods/series/sweeping';
import { tideBegins } from '#content/goods/series/tide';
import { trainBegins } from '#content/goods/series/train';
import { webShopBegins } from '#content/goods/series/webShop';
import { listsBegin, plantBegins, steelBegins, tileBegins, woodBegins } from '#content/goods/series/works';
import { rows } from '@/cfg';

/** From which day on he is asked along, and by whom: one a day, as the calendar has it. */
export default rows('task_trigger_condition_db', 'slot1', [
  stallBegins(4),
  riderBegins(6),
  farmBegins(7),
  cookingBegins.his(8),
  drivingBegins(11),
  riverBegins(12),
  stationBegins(13),
  crewBegins.his(16),
  steelBegins(17),
  accountBegins(21),
  woodBegins(22),
  barbecueBegins(23),
  oreBegins(24),
  movingBegins(25),
  guardBegins(26),
  tileBegins(27),
  dogBegins(28),
  didiBegins(29),
  massageBegins(30),
  subwayBegins(31),
  staffBegins(32),
  tideBegins(33),
  almsBegin(35),
  hairBegins(36),
  parentsBegin(38),
  helpBegins(38),
  coatsBegin.his(39),
  studioBegins(40),
  sitDownBegins(41),
  fundsBegin(42),
  catBegins(44),
  sweepingBegins(46),
  genesBegin(47),
  patrolBegins(48),
  booksBegin.his(49),
  houseBegins(50),
  carParkBegins(51),
  plantBegins(52),
  listsBegin(53),
  cementBegins(58),
  pigsBegin(59),
  calfBegins(61),
  trainBegins(62),
  webShopBegins(63),
  roomBegins(64),
  pearlsBegin(67),
  hairNotesBegin(69),
  carsBegin(70),
  petsBegin.his(71),
  matesBegin(72),
  rebuildingBegins(75),
  tableBegins(76),
  chaseBegins(79),
  wardenBegins(83),
  lessonBegins(88),
  moonlightBegins(89),
  notesBegin(90),
  legendBegins(91),
]);
