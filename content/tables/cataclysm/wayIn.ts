import {
  director,
  dreams,
  dreamsBegin,
  floodOffers,
  floodStories,
  goodbye,
  goodbyeBegins,
  lastBag,
  lastBagBegins,
  rebuilding,
  scales,
  scalesBegin,
  star,
  starBegins,
} from '#content/goods/series/flood';
import { wayIn } from '#content/wayIn';

const [CLINIC, OFFICE, MARKET] = [114, 112, 126];

export default wayIn({
  speakers: { director },
  offers: floodOffers,
  talk: [
    [CLINIC, '', [], ['nightmares']],
    [OFFICE, '', [], ['openGates', 'ceremony']],
    [MARKET, '', [], ['barter']],
  ],
  moments: [
    [OFFICE, 'WARNED==1', '门口堆着沙袋，摆得很整齐。方主任在给每一袋编号。'],
    [OFFICE, 'FLOODSTAGE>=3', '墙上一条黄线，比人高。方主任在线底下办公，头也不抬。'],
    [CLINIC, 'FLOODSTAGE==1', '候诊的长椅坐满了。每个人都说，是陪别人来的。'],
  ],
  asksHim: [dreamsBegin(73), goodbyeBegins(93), lastBagBegins(94), scalesBegin(1), starBegins(1)],
  series: [dreams, goodbye, lastBag, rebuilding, scales, star],
  stories: floodStories,
});
