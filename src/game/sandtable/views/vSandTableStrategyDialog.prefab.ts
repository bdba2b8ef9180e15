/*
 * Draws the moods as a chain in which each is strong against the next, then the rule, the skills
 * and a button to close. The first mood stands at the end again, because the chain is a circle.
 */
import { list } from '@/kit/list';
import { windowDialog } from '@/kit/screens';
import { column, image, mainButton, richText, row, say } from '@/kit/words';

const mood = (n: number, name: string) => column([image(`spriteMood${n}`, 60, { path: `game/sandtable/mood${n}` }), say(name, 'title')], { gap: 2 });
/**
 * A function rather than a constant, so each of the three gaps gets a piece of its own.
 */
const beats = () => say('›', 'heading', { color: 0x9e4633, size: 40 });

/** The moods and what each is strong against, and the skills of the player's fighters. */
export default windowDialog(
  { title: '谁压得住谁', keeper: { who: 'NPCBadmintonBoy', says: '先笑的，不一定先赢。', at: 'arcade' }, width: 640, closable: false, gap: 12 },
  [
    row([mood(1, '乐'), beats(), mood(2, '急'), beats(), mood(3, '愁'), beats(), mood(1, '乐')], { gap: 14 }),
    say('一笑，火就灭了。一喊，愁就跑了。一叹气，谁也笑不出来。', 'note', { width: 500, textAlign: 'center' }),
    richText('richText', 'label', { width: 460 }),
    list('nodeSkills', { width: 600, height: 124, cell: [92, 116], rows: 1, gap: 6, padding: 4 }),
    mainButton('buttonClose', '明白了', { width: 170, height: 50 }),
  ],
);
