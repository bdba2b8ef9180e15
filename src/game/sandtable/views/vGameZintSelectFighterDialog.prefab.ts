/*
 * Sets out a full screen for choosing a fighter: a card about the opponent, and beside it a
 * one-row list of fighters above the fight button. It holds only the layout. The dialog class
 * takes its fields from `typeof prefab`, so the names given to the pieces here are the ones it
 * fills and handles.
 */
import { list } from '@/kit/list';
import { inPlace } from '@/kit/people';
import { fullScreenDialog } from '@/kit/screens';
import { color } from '@/kit/style';
import { area, card, column, group, image, mainButton, plainButton, row, say, text } from '@/kit/words';
import { rewardSlots } from '../rewardSlots';

/**
 * Makes the icon and label of the opponent's mood `n`. The const type parameter keeps the number
 * literal, so `nodeEnemyEmotion1` stays a known name. The dialog finds these pieces by strings
 * built in the same way, so the spelling must match there, and the compiler won't notice a
 * difference.
 */
const mood = <const N extends number>(n: N) =>
  group(`nodeEnemyEmotion${n}`, row([image(`spriteEmotionType${n}`, 28), text(`labelEnemyEmotioin${n}`, 'label')], { gap: 4 }));

/** The opponent and the board on the left, the player's fighters on the right. */
export default fullScreenDialog({ title: '谁去说？', ground: 'game/sandhub/room' }, [
  card(
    [
      row(
        [
          inPlace('arcade', image('spriteEnemy', { width: 112, height: 126 }), { width: 142, height: 142 }),
          image('spritePreview', { width: 168, height: 142 }),
        ],
        { gap: 8 },
      ),
      text('labelEnemyName', 'name', { color: color.tomatoDark }),
      text('labelDesc', 'label', { width: 310, textAlign: 'center' }),
      row([mood(1), mood(2), mood(3)], { gap: 12 }),
      rewardSlots('rewards', 5, 58),
    ],
    { width: 346, height: 474, gap: 10, justify: 'center' },
  ),
  column(
    [
      area({ width: 610, height: 48 }, [
        say('挑一个替你说话的人', 'heading', { size: 24, x: -170, y: 0 }),
        plainButton('buttonCheckPress', '谁压得住谁？', { width: 158, x: 214, y: 0 }),
      ]),
      area({ width: 620, height: 276 }, [
        list('nodeList', { width: 620, height: 276, cell: [211, 258], rows: 1, gap: 5, padding: 5, toEdge: true, x: 0, y: 0 }),
      ]),
      area({ width: 610, height: 76 }, [
        mainButton('buttonFight', '就他了，开吵！', { width: 260, height: 64, x: 0, y: 0 }),
        text('labelTime', 'label', { color: color.white, x: 215, y: 0 }),
      ]),
    ],
    { gap: 12 },
  ),
]);
