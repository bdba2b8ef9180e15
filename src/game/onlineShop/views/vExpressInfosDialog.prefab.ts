import { list } from '@/kit/list';
import { windowDialog } from '@/kit/screens';
import { area, group, icon, row, say } from '@/kit/words';

export default windowDialog({ title: '我的快递', width: 640, height: 456, padding: { left: 24, right: 24, top: 44, bottom: 24 } }, [
  area({ width: 592, height: 376 }, [
    list('nodeList', { width: 592, height: 376, cell: [588, 80], gap: 8 }),
    group('nodeNothing', row([icon('package', 72), say('你的没有网购物流信息,可以上爱淘APP购物哦!', 'body', { width: 300 })], { gap: 18 }), {
      x: 0,
      y: 0,
      hidden: true,
    }),
  ]),
]);
