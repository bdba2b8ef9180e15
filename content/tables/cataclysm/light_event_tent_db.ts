import { STOVE } from '#content/goods/keepsakes';
import { rows } from '@/cfg';

const [COLD, WARM] = [`OWNED(${STOVE})==0`, `OWNED(${STOVE})>0`];

// On the way: the neighbours. Afterwards: a tent gives mood 4, fullness 8 and health 12 in the mean; a storm costs some of it, and a stove
// in the street gives half as much again and more.
export default rows('light_event_tent_db', 'slot1', [
  { id: 1, type: 0, condition: '', value: '我的床……怎么在打呼噜？' },
  { id: 2, type: 0, condition: '', value: '严教练睡着了还在教人倒车。' },
  { id: 3, type: 0, condition: '', value: '隔壁在打牌。谁也没有牌，他们背着打。' },
  { id: 4, type: 0, condition: 'SINCEFLOOD<=2', value: '脚还记得水。它走得比我快。' },
  { id: 5, type: 0, condition: 'SINCEFLOOD>=5', value: '帐篷排成了一条街。明天大概会有门牌。' },
  { id: 6, type: 0, condition: 'REBUILT>=3', value: '那边有扇窗户亮了。是真的窗户。' },
  { id: 7, type: 0, condition: 'RAIN==1', value: '雨在敲帐篷。不开，里面住满了。' },
  { id: 8, type: 0, condition: '', value: '谁家的锅盖在唱歌……闻着像我的。' },
  { id: 11, type: 1, condition: COLD, value: '猫让了你半张床。中间那半张。', stateChange: [5, 8, 12] },
  { id: 12, type: 1, condition: COLD, value: '半夜有人给每顶帐篷塞了一个热水袋。没留名字，留了温度。', stateChange: [8, 8, 14] },
  { id: 13, type: 1, condition: COLD, value: '隔壁讲了个笑话，隔了三顶帐篷才有人笑。', stateChange: [7, 6, 10] },
  { id: 14, type: 1, condition: `${COLD}&&RAIN==1`, value: '漏了一夜的雨。盆接满了，你数到一千二百滴。', stateChange: [-2, 6, 6] },
  { id: 15, type: 1, condition: `${COLD}&&REBUILT>=5`, value: '有人梦里喊：钢筋不够！三顶帐篷一起答：明天搬！', stateChange: [6, 8, 12] },
  { id: 16, type: 1, condition: COLD, value: '柴婶煮了一大锅粥，说是煮多了。她天天煮多。', stateChange: [5, 16, 12] },
  { id: 17, type: 1, condition: WARM, value: '大炉子烧了一夜。有人梦见夏天，把被子踢到了隔壁。', stateChange: [12, 10, 24] },
  { id: 18, type: 1, condition: WARM, value: '炉子边上睡着三只猫、一只鹅、一个严教练。', stateChange: [14, 8, 22] },
  { id: 19, type: 1, condition: `${WARM}&&RAIN==1`, value: '雨下了一夜。炉子嘶嘶地回它，谁也没吵赢。', stateChange: [10, 8, 20] },
]);
