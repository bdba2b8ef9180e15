import { windowDialog } from '@/kit/screens';
import { icon, mainButton, picture, plainButton, row, say, text } from '@/kit/words';

export default windowDialog({ title: '今天的信写完了', width: 480, gap: 12, closable: false }, [
  row([picture('game/post/folded'), icon('plus', 26), say('3', 'bigNumber', { size: 44 })], { gap: 14 }),
  say('请人搭把手，邮筒再张三次嘴。', 'body'),
  text('labelContent2', 'note'),
  row(
    [
      plainButton('button1', '明天再写', { width: 150, height: 54 }),
      mainButton('button2', '再写三封', { width: 200, height: 54, icon: 'clapper-board' }),
    ],
    { gap: 16 },
  ),
]);
