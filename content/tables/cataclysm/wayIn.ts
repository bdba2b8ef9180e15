/*
 * Hands out the offers of the mended rooms among eight talk rows, and adds lines that appear there
 * under certain conditions. The talk rows name the offers by key, so a renamed key must be changed
 * in both places.
 */
import { lastMinutes } from '#content/goods/lastMinutes';
import { mendedRoomOffers, mendedRoomStories } from '#content/goods/mendedRooms';
import { wayIn } from '#content/wayIn';

/**
 * The names take the numbers by position, so a new one has to go at the same place in both lists.
 */
const [CLINIC, OFFICE, MARKET, REGISTRY, BRICKYARD, STORE, HOSPITAL, ROBOTS] = [114, 112, 126, 113, 101, 30, 108, 146];

/**
 * Conditions of the office overlap: at flood stage 4, with both gifts at 1000 or more, all four of
 * its lines here can match.
 */
export default wayIn({
  offers: mendedRoomOffers,
  stories: mendedRoomStories,
  talk: [
    [CLINIC, '', [], ['nightmares', 'operation']],
    [STORE, '', [], ['backShelf']],
    [OFFICE, '', [], ['openGates', 'cleanStreet', 'rebuild', 'ceremony', 'feedTown']],
    [MARKET, '', [], ['barter']],
    [BRICKYARD, '', [], ['bricksForTown']],
    [HOSPITAL, '', [], ['seeWards']],
    [REGISTRY, '', [], ['seeRegister']],
    [ROBOTS, '', [], ['seeScrews']],
  ],
  moments: [
    ...lastMinutes,
    [OFFICE, 'FLOODSTAGE>=3', '（墙上一条黄线，比人高。方主任在线底下办公，头也不抬。）'],
    [OFFICE, 'FLOODSTAGE==4&&PLOTTASK(216103120)<3', '/smile 你在台上说了五句话，我都写下来了。最后一句，我描粗了。'],
    [OFFICE, 'GAVE(1)>=1000', '（门口贴着捐款名单。有人拿手指一行一行往下找，找到你，回头看了看你。）'],
    [OFFICE, 'GAVE(2)>=1000', '（大锅支在门口，排队的人让了你一步。你说你不是来吃的，他们说，知道。）'],
    [REGISTRY, 'RUINED(11)==1', '（章泡软了，盖出来像一朵云。苏姐说，先把房子修好，再来领证。）'],
    [CLINIC, 'FLOODSTAGE==1&&CALM==0', '（候诊的长椅坐满了。每个人都说，是陪别人来的。）'],
  ],
});
