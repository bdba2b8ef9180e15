/*
 * Lays out an employee's pass: face and satisfaction on the left, name, wages, experience, post
 * and two skill slots in the middle, buttons on the right. The buttons and the training notice
 * occupy the same place at (218, 0), so the item class must show one and hide the other. The tiny
 * node over the face is only an anchor for the speech bubble added later.
 */
import { bar } from '@/kit/controls';
import { area, bubble, group, icon, image, okButton, picture, plainButton, text, touchable } from '@/kit/words';
import { closeUp } from './staffFace';

/**
 * Builds one skill slot. Skill icon, lock and plus sign lie on the same centre, and the item class
 * decides which of them is active. The names come in as const type parameters, so the parts keep
 * their exact names in the type of the prefab. Only x varies, as the slots stand in the row of the
 * post button at y = -38: that button ends at -172 + 66 = -106 and the first slot begins at -76 -
 * 23 = -99. The centres at -76 and -24 are 52 apart, which leaves 6 between slots 46 wide.
 */
const slot = <const B extends string, const S extends string, const L extends string, const U extends string>(
  button: B,
  sprite: S,
  lock: L,
  open: U,
  x: number,
) =>
  touchable(
    button,
    area({ width: 46, height: 46 }, [
      picture('2d/ui/kit/slot', { x: 0, y: 0, width: 44, height: 44 }),
      image(sprite, 28, { x: 0, y: 0 }),
      group(lock, icon('locked', 24), { x: 0, y: 0 }),
      group(open, picture('2d/ui/kit/plus', { width: 24, height: 24 }), { x: 0, y: 0 }),
    ]),
    { x, y: -38 },
  );

/** An employee's pass. A touch on the face makes the employee speak. */
export default area({ width: 700, height: 134 }, [
  group('nodeCard', bubble('card', [], { width: 700, height: 130 }), { x: 0, y: 0 }),
  touchable(
    'buttonHead',
    area({ width: 90, height: 92 }, [
      picture('2d/ui/kit/slot', { width: 84, height: 90, x: 0, y: 0 }),
      closeUp('spriteHead', 78, 84, { x: 0, y: 0 }),
      group('nodeBubble', area({ width: 2, height: 2 }, []), { x: 10, y: 20 }),
    ]),
    { x: -296, y: 16 },
  ),
  bar('progressBarSatisfaction', { width: 84, height: 10, x: -296, y: -38 }),
  text('labelSatisfaction', 'note', { width: 100, textAlign: 'center', overflow: 'shrink', x: -294, y: -52 }),
  text('labelName', 'name', { width: 96, overflow: 'shrink', x: -190, y: 42 }),
  image('spriteLevel', 28, { x: -124, y: 42 }),
  text('labelWages', 'label', { width: 120, textAlign: 'right', x: -12, y: 42 }),
  bar('progressBarExp', { width: 190, height: 11, fill: 0x7a6ad0, x: -143, y: 16 }),
  text('labelExp', 'note', { width: 84, textAlign: 'right', x: 6, y: 16 }),
  text('labelDesc', 'note', { width: 280, overflow: 'shrink', x: -96, y: -4 }),
  touchable(
    'buttonJob',
    area({ width: 132, height: 46 }, [
      bubble('cardOn', [], { width: 130, height: 44, x: 0, y: 0 }),
      image('spriteJob', 28, { x: -38, y: 0 }),
      text('labelJob', 'title', { width: 70, textAlign: 'center', x: 18, y: 0 }),
    ]),
    { x: -172, y: -38 },
  ),
  slot('buttonSkill1', 'spriteSkill1', 'nodeSkill1Lock', 'nodeSkill1Unlock', -76),
  slot('buttonSkill2', 'spriteSkill2', 'nodeSkill2Lock', 'nodeSkill2Unlock', -24),
  group(
    'nodeButtons',
    area({ width: 230, height: 120 }, [
      plainButton('buttonPost', '岗位', { width: 100, height: 50, x: -54, y: 30 }),
      plainButton('buttonAddWages', '工资', { width: 100, height: 50, x: 54, y: 30 }),
      okButton('buttonTrain', '培训', { width: 100, height: 50, x: -54, y: -28 }),
      plainButton('buttonFire', '辞退', { width: 100, height: 50, x: 54, y: -28 }),
    ]),
    { x: 218, y: 0 },
  ),
  group(
    'nodeTraining',
    area({ width: 230, height: 120 }, [
      icon('books', 40, { x: -84, y: 32 }),
      text('labelTraining', 'label', { width: 160, x: 24, y: 32 }),
      group('nodeAd', okButton('buttonAd', '马上学会', { icon: 'video', width: 190, height: 50 }), { x: 0, y: -24 }),
    ]),
    { x: 218, y: 0 },
  ),
]);
