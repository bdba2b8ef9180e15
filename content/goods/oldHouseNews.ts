/*
 * Turns the village head's messages about the old house into chats and into timed events that show
 * them. Small builders assemble the messages that recur, and a table keyed by message number holds
 * them all. Chats and events are both derived from that table, and the chat id computed from the
 * number is what joins them.
 */
import type { OptionRow } from '@/game/options/rows';
import { SHOW, type SpecialEventRow, TRIGGER } from '@/game/surprises/rows';
import { chat, type Message } from './chat';
import { EARLY, IN_TIME, LATE, NAMED, PARTS } from './oldHouse';

/**
 * The option rows and the replies in the chats share these ids, so a reply leads to the coin cost
 * and feeling change of its row.
 */
const [BUYS_BACK, LETS_GO, IS_GLAD] = [506_023_010, 506_023_011, 506_023_012];
/**
 * If the money for a part of the house comes late, another buyer takes something out of the yard. He returns it for 150 元, the pay for an hour and a
 * half of work.
 */
export const oldHouseOptions: readonly OptionRow[] = [
  { id: BUYS_BACK, name: '赎回来', needCoin: 150, feelNum: 8, effects: [] },
  { id: LETS_GO, name: '让他搬', feelNum: -8, effects: [] },
  { id: IS_GLAD, name: '我告诉小满', feelNum: 10, effects: [] },
];

/**
 * Needs at least one line in `words`: the last is joined with the offer to sell the thing back.
 * The two replies and the two option ids must stay in the same order. The final message announces
 * a next date, so the entry for the last part cuts it off with `slice`.
 */
const late = (part: 0 | 1 | 2 | 3, ...words: readonly string[]): readonly Message[] => [
  ...words.slice(0, -1).map((line): Message => [`>sad ${line}`]),
  [
    `>sad ${words.at(-1)}他说一百五，还给你们！`,
    [
      ['给他一百五', `好！我去扛！${PARTS[part].stake}又回来了，它自己都没想到！`],
      ['让他搬吧', '行。……我替你们看它一眼。'],
    ],
    [BUYS_BACK, LETS_GO],
  ],
  ['下一个日子，小满记下了！赶着点，丫头！'],
];
/**
 * `says` changes only the wording of the single reply; the option stays the same.
 */
const glad = (line: string, back: string, says = '我告诉小满'): Message => [line, [[says, back]], [IS_GLAD]];
/**
 * Fits only parts that another part follows, because it ends by promising the next date.
 */
const inTime = (line: string, back: string): readonly Message[] => [glad(line, back), ['下一份也有日子！小满记下了！']];
/** Messages from 马村长, the village head, by the numbers of `content/goods/oldHouse`. */
const NEWS: Readonly<Record<number, readonly Message[]>> = {
  [NAMED]: [
    [
      '丫头！要盖猪圈的又来了！量了三步，踩着枣树根，摔了！',
      [
        ['枣树没事吧？', '没事！它站着，他躺着！'],
        ['他还要买？', '要！他说猪等得，他等不得！'],
      ],
    ],
    ['我跟他说好了！门、墙、屋顶、枣树，没攒齐的都有个日子！'],
    ['到日子差钱，他从院子里搬走一样！房子他搬不动！'],
    ['你来看一趟，他就多等一天！班车六块！'],
  ],
  [IN_TIME]: inTime('门的钱够了？好！石墩他放下了！他都抱到村口了！', '他在门上打了个勾吧？我也打了一个！'),
  [IN_TIME + 1]: inTime('墙也够了！水缸他不搬了！他舀了口水喝，说甜！', '叫他涂匀点！我这墙还没他涂得匀！'),
  [IN_TIME + 2]: inTime('屋顶够了！竹梯留下了！他爬上去看了看，说猪住不了这么高！', '漏雨那块也涂上！涂上就不漏了！'),
  [EARLY[0]]: [
    glad('丫头！你们早了一天！要盖猪圈的不信，掰着手指头又算一遍，还是早一天！', '他乐了吧？我这儿也有一个乐的！枣树！风一吹，它直点头！'),
    ['再早一天，我让它鼓掌！'],
  ],
  [EARLY[1]]: [glad('又早一天！他蹲在门口问我：这姐弟俩是不是不吃饭？', '吃鱼？！那他更想不通了！', '我们吃鱼'), ['不说了！他又蹲回去算了！']],
  [EARLY[2]]: [
    glad('还早！他不量地了！皮尺借我了，我给枣树量了量，长了一指！', '让他也量量自己！量完报给我，我刻门框上！'),
    ['枣树刻左边，他刻右边！谁也别挤谁！'],
  ],
  [LATE]: late(0, '日子过了，丫头。门口那个石墩，他抱走了。', '抱到村口，歇了三回！'),
  [LATE + 1]: late(1, '日子过了。墙根那口水缸，他滚走了。', '里头还有半缸月亮！'),
  [LATE + 2]: late(2, '日子过了。屋檐下那架竹梯，他扛走了。', '燕子看着他扛的！'),
  [LATE + 3]: [...late(3, '日子过了。枣树底下的石凳，他搬走了。', '枣树没让他碰！').slice(0, -1), ['他说坐着挺舒服，不催了！你们慢慢攒！']],
};

/**
 * Number 10 gives 406_023_210 and 11 gives 406_023_230.
 */
const chatOf = (news: number): number => 406_023_010 + 20 * news;
export const oldHouseChats = Object.entries(NEWS).flatMap(([news, messages]) => chat(chatOf(Number(news)), 'village', messages));
/**
 * `showParam` must come from `chatOf`, or the event would point to a chat that was not built here.
 */
export const oldHouseNews: readonly SpecialEventRow[] = Object.keys(NEWS).map((news) => ({
  id: 2000 + Number(news),
  triggerType: TRIGGER.time,
  condition: `OLDHOUSENEWS==${news}&&HOUR>=7&&HOUR<20&&FREE==1`,
  weight: 40,
  showType: SHOW.chat,
  showParam: chatOf(Number(news)),
}));
