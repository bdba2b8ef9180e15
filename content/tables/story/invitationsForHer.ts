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
import { helpBegins, lessonBegins, wardenBegins } from '#content/goods/series/farmhands';
import { carParkBegins, guardBegins, patrolBegins } from '#content/goods/series/guard';
import { hairBegins } from '#content/goods/series/hair';
import { hairNotesBegin } from '#content/goods/series/hairNotes';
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

/** The same for her. */
export default rows('task_trigger_condition_db', 'slot2', [
  cookingBegins.hers(4),
  stallBegins(6),
  farmBegins(7),
  catBegins(10),
  riderBegins(11),
  accountBegins(12),
  tideBegins(14),
  stationBegins(16),
  steelBegins(17),
  barbecueBegins(18),
  guardBegins(19),
  dogBegins(20),
  riverBegins(21),
  woodBegins(22),
  crewBegins.hers(23),
  oreBegins(24),
  drivingBegins(25),
  movingBegins(26),
  tileBegins(27),
  almsBegin(28),
  massageBegins(29),
  staffBegins(30),
  hairBegins(31),
  sweepingBegins(34),
  pearlsBegin(35),
  booksBegin.hers(36),
  coatsBegin.hers(38),
  sitDownBegins(39),
  studioBegins(40),
  patrolBegins(42),
  subwayBegins(43),
  fundsBegin(44),
  didiBegins(45),
  helpBegins(47),
  carParkBegins(48),
  genesBegin(49),
  plantBegins(50),
  listsBegin(51),
  hairNotesBegin(52),
  webShopBegins(53),
  petsBegin.hers(57),
  cementBegins(57),
  calfBegins(60),
  trainBegins(61),
  roomBegins(62),
  wardenBegins(63),
  carsBegin(66),
  pigsBegin(66),
  chaseBegins(68),
  notesBegin(69),
  matesBegin(71),
  rebuildingBegins(72),
  tableBegins(76),
  lessonBegins(81),
  moonlightBegins(82),
  legendBegins(83),
]);
