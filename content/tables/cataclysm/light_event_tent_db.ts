/*
 * Holds the texts for nights in the tent and what each night does to the player. Each row has a
 * condition string, and the result rows also have a stateChange. Results are split into two sets
 * by whether the player owns the stove, while the thoughts never ask about it. Both sets, and the
 * thoughts too, have rows without any further condition, so there is something to pick in any
 * weather and at any stage of the rebuilding. The ids aren't grouped by type: 32 to 36 are
 * thoughts again, after the results.
 */
import { STOVE } from '#content/goods/keepsakes';
import { rows } from '@/cfg';

/**
 * The conditions are strings, so the stove's item id is written into them here. For a count of
 * zero or more exactly one of the two holds. A new result row has to start with one of them, or it
 * could turn up with and without the stove and blur the difference in strength. More terms are
 * joined with &&: row 14 needs no stove and rain, and is the only one that lowers mood (-2, 6, 6).
 * Row 19 needs the stove and rain, and has the lowest mood and health of the stove rows (10, 8,
 * 20).
 */
const [COLD, WARM] = [`OWNED(${STOVE})==0`, `OWNED(${STOVE})>0`];

// Type 0: thoughts of the player on the way to the tent. Type 1: results of the night, on average 4 mood, 8 fullness and 12 health. A storm lowers
// them; a stove in the street adds at least half.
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
  // More nights with the stove, because some players sleep there until they have land of their own.
  { id: 20, type: 1, condition: WARM, value: '炉子上烤着一排红薯，谁醒谁翻面。早上个个翻过了头。', stateChange: [12, 12, 22] },
  { id: 21, type: 1, condition: WARM, value: '半夜炉门吱呀一声，暖叔添了块柴，顺手给三顶帐篷掖了门帘。', stateChange: [13, 8, 23] },
  { id: 22, type: 1, condition: WARM, value: '二十双鞋围着炉子烤。早上穿错了六双，都说合脚。', stateChange: [12, 8, 22] },
  { id: 23, type: 1, condition: WARM, value: '金富贵抱着账本来烤火，说冷的是账本。', stateChange: [13, 8, 22] },
  { id: 24, type: 1, condition: WARM, value: '炉子打了个盹。满街的人翻了个身，它又醒了。', stateChange: [11, 9, 22] },
  { id: 25, type: 1, condition: WARM, value: '湿袜子挂成一排，围着炉子。半夜看着，像过节。', stateChange: [13, 8, 22] },
  { id: 26, type: 1, condition: WARM, value: '老话说炉子认人。你一躺下，它就不咳嗽了。', stateChange: [13, 8, 23] },
  { id: 27, type: 1, condition: `${WARM}&&REBUILT>=5`, value: '梦见自己家的灯亮了。醒来一看，是炉子。也行。', stateChange: [13, 9, 23] },
  { id: 28, type: 1, condition: COLD, value: '隔壁借你半条毯子。早上一看，整条都在你这儿。', stateChange: [5, 8, 13] },
  { id: 29, type: 1, condition: COLD, value: '有人梦游，把四顶帐篷的绳子都系成了蝴蝶结。', stateChange: [5, 8, 12] },
  { id: 30, type: 1, condition: COLD, value: '帐篷顶上蹲了只青蛙，叫了半夜。它大概也在等房子。', stateChange: [4, 8, 11] },
  { id: 31, type: 1, condition: COLD, value: '起了阵风，六顶帐篷的人出来按同一根绳子。按完了，顺便聊了会儿。', stateChange: [4, 8, 12] },
  { id: 32, type: 0, condition: '', value: '门口那双胶鞋，左脚好像是我的。' },
  { id: 33, type: 0, condition: '', value: '有人在帐篷上写了四个字：拎包入住。' },
  { id: 34, type: 0, condition: 'RAIN==0', value: '脸盆里有个月亮，先不倒。' },
  { id: 35, type: 0, condition: '', value: '有只手电在数人头。数到我了。' },
  { id: 36, type: 0, condition: '', value: '明天的砖，今晚先不想。' },
]);
