import { here } from '@/kit/here';
import { windowDialog } from '@/kit/screens';
import { area, image, mainButton, text } from '@/kit/words';

/** 托尼老师 with the style that he has just learned. */
export default windowDialog(
  { title: '学会了！', width: 440, closable: false, gap: 12, keeper: { who: 'NPCTony', says: '这个我会了。相信我。', face: 'happy' } },
  [
    area({ width: 240, height: 200 }, [
      image('spriteLight', 210, { ...here, path: '2d/ui/kit/rays' }),
      image('spriteIcon', { width: 150, height: 150 }, here),
    ]),
    text('labelName', 'name'),
    mainButton('buttonSure', '确 定', { width: 200, height: 56 }),
  ],
);
