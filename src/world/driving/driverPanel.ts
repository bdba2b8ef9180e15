/*
 * Describes the panel as one tree of named pieces, with places and sizes but no reactions to
 * touches. `lamp` and `gear` build the repeated buttons: each shows its unlit look at all times
 * and has a separately named lit look on top, so switching a light means showing or hiding that
 * one node. The arms are built by hand as nodes and then placed in the tree like the other pieces.
 */
import { Node } from '@/engine/node';
import { picture as drawn, name } from '@/kit/build';
import { type Piece, piece } from '@/kit/piece';
import { area, group, image, picture, say, spot, text, touchable } from '@/kit/words';

const art = (which: string) => `game/driving/${which}`;
const GREY = 0xaeb6dc;
const LIT = 0xffe08a;
/**
 * Height of a gear button and also the step between gears, so the buttons touch without
 * overlapping. The gear knob uses it too: it starts at y = 44, which is the row of P.
 */
const ROW = 44;

/**
 * The `const` type parameters keep both names as literal types instead of widening them to
 * `string`. `which` picks a pair of pictures: "belt" gives `beltOff` and `beltOn`.
 */
const lamp = <const B extends string, const L extends string>(button: B, lit: L, which: string, x: number, y: number) =>
  touchable(button, area({ width: 58, height: 58 }, [picture(art(`${which}Off`)), group(lit, picture(art(`${which}On`)), { x: 0, y: 0 })]), {
    x,
    y,
    anchor: 'LLB',
  });
/**
 * Rows count downwards from the middle: −1 puts P at y = 44, 0 puts R at 0, and 1 puts D at −44.
 * Both letters stand at x = 15, so the lit one covers the grey one exactly.
 */
const gear = <const B extends string, const L extends string>(button: B, light: L, letter: string, row: number) =>
  touchable(
    button,
    area({ width: 64, height: ROW }, [
      say(letter, 'number', { color: GREY, x: 15, y: 0 }),
      group(light, say(letter, 'number', { color: LIT }), { x: 15, y: 0 }),
    ]),
    { x: 0, y: -ROW * row },
  );

/** The hands on the wheel, with sleeves. A node's position is that of the fingers. */
const arms: Piece<{ nodeArmLeft: Node; nodeArmRight: Node }> = piece(() => {
  const node = new Node();
  // These strings must match the keys in the type of `arms`.
  for (const field of ['nodeArmLeft', 'nodeArmRight']) {
    // The anchor is near one end of the picture, at the fingers, so an arm that is turned pivots
    // there and the hand keeps its place.
    const arm = drawn(art('arm')).setAnchorPoint(0.5, 0.912);
    node.addChild(name(arm, field, arm));
  }
  return node;
});

/**
 * The driver's panel for a `DrivingDialog`: wheel, signals and belt at the left; speed, gears and pedals at the right. Decorations can stand at
 * `nodeOnDash`.
 */
export const driverPanel = area({ width: 1024, height: 576 }, [
  group('nodeDashMiddle', picture(art('dashMiddle'), { width: 2560, height: 124 }), { x: 0, y: -258, anchor: 'LB' }),
  spot('nodeOnDash', { x: -42, y: -204, anchor: 'LB' }),
  group('nodeDashLeft', picture(art('dashLeft')), { x: -542, y: -174, anchor: 'LLB' }),
  group('nodeDashRight', picture(art('dashRight')), { x: 532, y: -174, anchor: 'LRB' }),

  group('nodeSteeringWheel', area({ width: 204, height: 204 }, [picture(art('steeringWheel'))]), { x: -390, y: -186, anchor: 'LLB' }),
  group('nodeArms', arms, { x: -390, y: -186, anchor: 'LLB' }),
  lamp('buttonTurnLeftSignal', 'nodeTurnLeftSignalOn', 'left', -258, -180),
  lamp('buttonSafetyBelt', 'nodeSafetyBeltOn', 'belt', -258, -246),
  lamp('buttonTurnRightSignal', 'nodeTurnRightSignalOn', 'right', -194, -246),

  group(
    'nodeSpeed',
    area({ width: 108, height: 66 }, [
      picture(art('speed')),
      text('labelSpeed', 'bigNumber', { size: 34, lineHeight: 38, color: 0xffe9a8, x: 0, y: 8, first: '0' }),
      say('Km/h', 'note', { size: 14, lineHeight: 16, color: GREY, x: 0, y: -20 }),
    ]),
    { x: 128, y: -242, anchor: 'LRB' },
  ),
  group(
    'nodeGear',
    area({ width: 66, height: 146 }, [
      picture(art('gears')),
      group('nodeGearLevelr', picture(art('gearKnob')), { x: -8, y: ROW }),
      gear('buttonGearP', 'nodeGearPLight', 'P', -1),
      gear('buttonGearR', 'nodeGearRLight', 'R', 0),
      gear('buttonGearD', 'nodeGearDLight', 'D', 1),
    ]),
    { x: 230, y: -204, anchor: 'LRB' },
  ),
  group('nodeBrakePedal', area({ width: 100, height: 112 }, [image('spriteBrake', { width: 96, height: 104 }, { path: art('brake') })]), {
    x: 324,
    y: -222,
    anchor: 'LRB',
  }),
  group('nodeAcceleratorPedal', area({ width: 108, height: 138 }, [image('spriteAccelerator', { width: 102, height: 130 }, { path: art('gas') })]), {
    x: 437,
    y: -209,
    anchor: 'LRB',
  }),
]);
