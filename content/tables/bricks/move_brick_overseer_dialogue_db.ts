import { rows } from '@/cfg';

/** What 雷叔 shouts when a target is due. */
const praise = ['好！这才叫搬砖！', '行，晚上给你加个蛋。', '砖都认得你了！', '跑得像怕砖反悔。', '照这么干，楼得加一层。'];
const urging = ['砖要睡着了！', '人等砖，砖等你！', '腿呢？借给谁了？', '水泥都干了，你还没到！', '别跟砖谈心，搬它！'];

export default rows('move_brick_overseer_dialogue_db', 'screens', [
  ...praise.map((dialogue, i) => ({ id: 1 + i, type: 0 as const, dialogue })),
  ...urging.map((dialogue, i) => ({ id: 101 + i, type: 1 as const, dialogue })),
]);
