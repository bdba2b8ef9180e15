import { rows } from '@/cfg';

/** What 雷叔 shouts when a target is due. */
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

export default rows('move_brick_overseer_dialogue_db', 'screens', [
  ...praise.map((dialogue, i) => ({ id: 1 + i, type: 0 as const, dialogue })),
  ...urging.map((dialogue, i) => ({ id: 101 + i, type: 1 as const, dialogue })),
]);
