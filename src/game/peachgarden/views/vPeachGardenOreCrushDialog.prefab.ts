import { here } from '@/kit/here';
import { list } from '@/kit/list';
import { standing } from '@/kit/people';
import { sign } from '@/kit/screens';
import { area, backButton, blueButton, group, mainButton, panel, picture, say, spot } from '@/kit/words';

/** Ores on the left, the crusher on the right. */
export default area({ width: 1024, height: 576 }, [
  picture('game/purify/house', here),
  panel([list('nodeOreList', { width: 336, height: 360, cell: [104, 112], columns: 3, gap: 8 }), say('拖进机器里，或者一键放入', 'note')], {
    width: 372,
    height: 430,
    gap: 10,
    x: -300,
    y: -30,
  }),
  group('nodeCrusher', picture('game/purify/crusher'), { x: 90, y: -56 }),
  spot('nodeCrushNode', { width: 300, height: 200, x: 90, y: 60 }),
  spot('nodeStones', { width: 220, height: 40, x: 90, y: -232 }),
  standing(
    'keeper',
    { who: 'NPCRecycleWife', says: '先碎了，才好洗澡。', face: 'smile' },
    { width: 156, widest: 170, x: 302, y: -126, anchor: 'LRB' },
  ),
  blueButton('buttonCrushAll', '一键放入', { width: 160, height: 58, x: 300, y: -236, anchor: 'LRB' }),
  mainButton('buttonToPurify', '去提纯', { width: 150, height: 58, x: 430, y: -236, anchor: 'LRB' }),
  backButton('buttonClose', { x: -468, y: 250, anchor: 'LLT' }),
  sign('矿石坊', { x: -340, y: 250, anchor: 'LLT' }),
]);
