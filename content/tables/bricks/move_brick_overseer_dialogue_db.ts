import { rows } from '@/cfg';
import { REMARK, type Remark } from '@/game/bricks/rows';

const said = (first: number, type: Remark, words: string[]) => words.map((dialogue, i) => ({ id: first + i, type, dialogue }));

/** Shouted by 雷叔 when the player has reached a target. */
const praise = [
  '好！这才叫搬砖！',
  '行，晚上给你加个蛋。',
  '砖都认得你了！',
  '跑得像怕砖反悔。',
  '照这么干，楼得加一层。',
  '慢点，地皮要冒烟了！',
  '一个人，走出一队人的响动！',
  '嚯，砖在你后头排队！',
  '这堵墙，有你一半！',
  '我数着数着，数不过来了！',
  '你这胳膊，借我用两天。',
  '蛋加两个！',
];
const urging = [
  '砖要睡着了！',
  '人等砖，砖等你！',
  '腿呢？借给谁了？',
  '水泥都干了，你还没到！',
  '别跟砖谈心，搬它！',
  '砖不会自己长腿！',
  '吊篮饿得直晃！',
  '太阳都走得比你快！',
  '歇着的该是砖，不是你！',
  '你在等它发芽？',
  '那块砖问我，你还来不来！',
  '我喊得都渴了，你还不跑！',
];
/** Shouted when a hurried basket, which is orange, swings in. */
const hurry = ['橙色的是急篮！钱翻倍，不等人！', '急篮到！钱翻倍，它不等第二趟！'];
/** Shouted when the last seconds begin, in which running costs no strength. */
const lastRun = ['最后十秒，撒开腿跑！', '收工前这几步，不费劲！', '快！腿比钟跑得快！'];

export default rows('move_brick_overseer_dialogue_db', 'screens', [
  ...said(1, REMARK.praise, praise),
  ...said(101, REMARK.urging, urging),
  ...said(201, REMARK.hurry, hurry),
  ...said(301, REMARK.lastRun, lastRun),
]);
