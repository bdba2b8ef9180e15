import { windowDialog } from '@/kit/screens';
import { column, icon, inset, mainButton, plainButton, row, say } from '@/kit/words';

export default windowDialog({ title: '风风火火', width: 440, closable: false, gap: 20 }, [
  inset([icon('running-shoe', 76), column([say('鞋带系紧，', 'body'), say('三个小时里走路骑车都更快。', 'body')], { gap: 4, items: 'start' })], {
    row: true,
    width: 380,
    gap: 16,
    justify: 'center',
  }),
  row([plainButton('button1', '慢慢走', { width: 150 }), mainButton('button2', '加速', { width: 180, icon: 'video' })], { gap: 16 }),
]);
