import { tabs } from '@/kit/controls';
import { list } from '@/kit/list';
import { standing } from '@/kit/people';
import { fullScreenDialog } from '@/kit/screens';
import { area, panel, plainButton } from '@/kit/words';

export default fullScreenDialog({ title: '住得下家具', ground: 'scene/store', money: true }, [
  tabs('tabs', {
    upright: true,
    tabs: [
      { says: '睡觉', icon: 'home-springBed' },
      { says: '坐下', icon: 'home-sofa' },
      { says: '桌柜', icon: 'home-wardrobe' },
      { says: '厨卫', icon: 'home-stove' },
      { says: '摆设', icon: 'home-floorLamp' },
      { says: '铺挂', icon: 'home-redCarpet' },
    ],
  }),
  panel([list('nodeList', { width: 632, height: 460, cell: [200, 220], columns: 3, gap: 10 })], { width: 664, height: 492 }),
  area({ width: 204, height: 492 }, [
    standing('keeper', { who: 'FurnitureSeller', says: '' }, { width: 186, widest: 170, x: 0, y: -54 }),
    panel([plainButton('buttonSell', '卖旧家具', { width: 172, height: 54 })], { width: 204, height: 92, justify: 'center', x: 0, y: -200 }),
  ]),
]);
