import type { Label } from '@/engine/label';
import { Mask } from '@/engine/mask';
import { Node } from '@/engine/node';
import { scroll } from '@/kit/fields';
import { piece } from '@/kit/piece';
import { titlePlate } from '@/kit/screens';
import { area, bubble, deco, group, image, picture, plainButton, row, spot } from '@/kit/words';

const plate = piece<{ labelTalkerName: Label }>(() => titlePlate('永兴', { field: 'labelTalkerName', width: 190, height: 44 }));
/** The people behind the panel, which covers them from the hip down. */
const person = { width: 300, height: 345 } as const;
const glass = picture('game/phone/callGlass', { x: 0, y: 0 });
/** A person on the phone is shown in a round picture, smaller than in the street. */
const caller = piece<{ nodeCaller: Node }>(() => {
  const node = new Node();
  node.addComponent(Mask).stencil = node.addChild(glass.build());
  node.addChild(spot('nodeCaller', { x: 0, y: -24 }).build()).scale = 0.8;
  return node;
});

export default area({ width: 1024, height: 576 }, [
  spot('nodePlace', { x: 0, y: 0 }),
  image('spriteRole', person, { x: -330, y: 28 }),
  group('nodeOther', area({ x: 330, y: 28 }, [image('spriteHeadIcon', person, { x: 0, y: 0 })])),
  group(
    'nodeCall',
    area({}, [
      picture('game/phone/callRim', { x: 0, y: 0 }),
      glass,
      caller,
      deco('round60-ok', { x: -88, y: -60 }),
      picture('game/phone/receiver', { x: -92, y: -65 }),
    ]),
    { x: 309, y: 50, hidden: true },
  ),
  spot('nodeScrollview', { x: 0, y: 44 }),
  group(
    'nodePanel',
    bubble('storyPanel', [scroll('scrollViewBg', { width: 880, height: 112, gap: 0 }, [])], { width: 952, height: 158, padding: 22 }),
    { x: 0, y: -189 },
  ),
  group('nodePlate', plate, { x: 309, y: -103 }),
  // In the middle, because in the right corner a tap too many would press the large button behind it.
  group('buttonContinue', deco('arrowDown'), { x: 0, y: -248, hidden: true }),
  // Beside the purse, so that the player still sees their money while they buy something.
  row([plainButton('buttonAuto', '自动', { width: 96, label: 'labelAuto' }), plainButton('buttonSkip', '跳过', { width: 96 })], {
    x: 384,
    y: 248,
    gap: 8,
    anchor: 'LRT',
  }),
]);
