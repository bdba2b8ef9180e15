/*
 * Lays out a drawn ad in a window. Picture and description are touchable areas of their own, apart
 * from `buttonGo`, and the picture's area can be hidden alone when an ad has none.
 */
import { windowDialog } from '@/kit/screens';
import { group, image, mainButton, row, say, text, touchable } from '@/kit/words';

export default windowDialog({ title: '广告', width: 560, gap: 14, keeper: { who: 'NPCHotel', says: '门口贴的。看看又不收钱。' } }, [
  touchable('buttonContentSmall', group('nodePicture', image('spriteIcon', { width: 500, height: 230 }))),
  touchable('buttonContent', row([text('labelDesc', 'body', { width: 500 })], { height: 52 })),
  row(
    [
      row([say('广告', 'label'), text('labelAdSource', 'note')], { gap: 8 }),
      mainButton('buttonGo', '点击下载', { width: 200, label: 'labelTargetTitle' }),
    ],
    {
      width: 500,
      spread: true,
    },
  ),
  say('关掉它，什么也不会少。', 'note'),
]);
