import { windowDialog } from '@/kit/screens';
import { column, image, mainButton, richText, row, say } from '@/kit/words';

const mood = <const N extends number>(n: N, name: string) =>
  column([image(`spriteMood${n}`, 64, { path: `game/sandtable/mood${n}` }), say(name, 'title')], { gap: 2 });
const beats = () => say('›', 'heading', { color: 0x9e4633, size: 40 });

/** Which mood disarms which. */
export default windowDialog({ title: '谁压得住谁', width: 520, closable: false, gap: 18 }, [
  row([mood(1, '乐'), beats(), mood(2, '急'), beats(), mood(3, '愁'), beats(), mood(1, '乐')] as const, { gap: 14 }),
  say('一笑，火就灭了。一喊，愁就跑了。一叹气，谁也笑不出来。', 'note', { width: 440, textAlign: 'center' }),
  richText('richText', 'label', { width: 440 }),
  mainButton('buttonClose', '明白了', { width: 170, height: 54 }),
]);
