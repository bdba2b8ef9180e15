import { list } from '@/kit/list';
import { windowDialog } from '@/kit/screens';
import { area, blueButton, row, say, space, text } from '@/kit/words';

export default windowDialog({ title: '出门逛逛', width: 680, gap: 10 }, [
  row([say('去别处玩一会儿，回来有礼', 'label'), space(), blueButton('buttonTasks', '体验任务', { width: 130, height: 44 })], {
    width: 620,
    height: 46,
  }),
  area({ width: 626, height: 330 }, [
    list('nodeList', { width: 626, height: 330, cell: [148, 156], columns: 4, gap: 8, x: 0, y: 0 }),
    text('labelEmpty', 'body', { first: '这会儿哪儿也不用去。\n永兴就挺好。', width: 400, textAlign: 'center', x: 0, y: 0 }),
  ]),
]);
