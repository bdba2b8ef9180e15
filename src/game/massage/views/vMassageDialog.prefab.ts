/*
 * Lays out the parlour on a stage of 1024 by 576 and names the parts that vMassageDialog reads as
 * fields. The strength gauge and the bars for satisfaction and pain sit at the same point, 512 and
 * 518, so they would cover each other if both were active; the dialog switches nodeStates off on
 * loading. The mud and the oil bottle begin hidden and are turned on by the dialog. The spots are
 * empty places to fill: the dialog puts the player's head into nodeFace and floating words into
 * nodeTips.
 */
import { bar } from '@/kit/controls';
import { here } from '@/kit/here';
import { sign } from '@/kit/screens';
import { color } from '@/kit/style';
import { area, at, blueButton, group, image, panel, picture, pill, row, say, spot, text } from '@/kit/words';
import { talkBox } from '../talkBox';

/**
 * Names one zone of the gauge. The literal type of n keeps the name exact, so zone 2 is typed as
 * nodeComfort2 and not as a plain string, and a misspelt name in the code that uses it fails to
 * compile. The x values -149.5, 0 and 149.5 set the three captions evenly about the middle.
 */
const zone = <const N extends 1 | 2 | 3>(n: N, says: string, x: number) =>
  group(`nodeComfort${n}` as const, say(says, 'name', { size: 17 }), { x, y: 20 });

/** The strength, with its right zone. */
const balance = group(
  'nodeComfort',
  panel(
    [
      area({ width: 460, height: 62 }, [
        picture('game/massage/gauge', { x: 0, y: -10 }),
        zone(1, '太轻', -149.5),
        zone(2, '刚刚好', 0),
        zone(3, '太重', 149.5),
        group(
          'nodeNeedle',
          area({ width: 52, height: 52 }, [
            group('nodeDrift', picture('game/massage/drift'), here),
            picture('game/massage/needle', here),
            text('labelComfortNum', 'number', { size: 19, color: 0x5c3510, ...here }),
          ]),
          { x: 0, y: -10 },
        ),
      ]),
    ],
    { width: 500, height: 88, padding: 10 },
  ),
  at(512, 518),
);

/** Satisfaction and pain during cupping. */
const feelings = group(
  'nodeStates',
  panel(
    [
      row([say('舒服', 'label'), bar('progressBarSatisfy', { width: 200, height: 16, fill: color.leaf })], { gap: 10 }),
      row([say('疼', 'label'), bar('progressBarHurt', { width: 200, height: 16, fill: color.tomato })], { gap: 10 }),
    ],
    { width: 320, height: 84, gap: 8, items: 'end', padding: 12 },
  ),
  at(512, 518),
);

/** The massage parlour, with the bed and the talk. */
export default area({ width: 1024, height: 576 }, [
  picture('game/massage/room', here),
  group('nodeMud', picture('game/flood/asleep'), { ...at(878, 420), hidden: true }),
  group('nodeLantern', picture('game/massage/lantern'), at(352, 84)),
  group('nodeOwner', picture('game/massage/owner'), at(104, 310)),
  group('nodeTherapist', image('spriteTherapist', { width: 260, height: 408 }), at(466, 248)),
  group('nodeBed', picture('game/massage/bed'), at(520, 425)),
  spot('nodeFace', at(284, 330)),
  group('nodeCat', image('spriteCat', { width: 130, height: 84 }), at(724, 316)),
  group('nodeMassageHandLeft', image('spriteHandLeft', { width: 96, height: 124 }), at(402, 306)),
  group('nodeMassageHandRight', image('spriteHandRight', { width: 96, height: 124 }), at(528, 318)),
  spot('nodeBackCuping', at(460, 340)),
  group('nodeOil', picture('icon/lotion-bottle', { width: 64, height: 64 }), { ...at(470, 250), hidden: true }),
  balance,
  blueButton('buttonEaseStrength', '轻一点', { width: 206, height: 84, size: 28, icon: 'feather', ...at(131, 518), anchor: 'LLB' }),
  blueButton('buttonAddStrength', '重一点', { width: 206, height: 84, size: 28, icon: 'flexed-biceps', ...at(893, 518), anchor: 'LRB' }),
  feelings,
  talkBox(at(790, 150)),
  spot('nodeTips', at(640, 250)),
  spot('nodeCount', at(300, 232)),
  group('nodeSign', sign('松松按摩', {}), { ...at(92, 36), anchor: 'LLT' }),
  group('nodeTimeBg', pill('labelTime', 'stopwatch', { width: 116 }), { ...at(246, 36), anchor: 'LLT' }),
  pill('labelGold', 'coin', { width: 130, ...at(940, 36), anchor: 'LRT' }),
]);
