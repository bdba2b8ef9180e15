import { area, deco, group, spot } from '@/kit/words';

/** Place of the joystick, low enough for the task card to end above it. */
const STICK = { x: 0, y: -24 } as const;

/**
 * From below: taps on the map, the map itself, the joystick, the HUD. The map lies above the taps, so that signs over people's heads are touched
 * first. Each part keeps to its own edge of the screen.
 */
export default area({ width: 1024, height: 576 }, [
  spot('nodeTouch'),
  spot('nodeRoot'),
  spot('nodeCammera'),
  group('noderockeClickRange', area({}, [group('nodeRockerBg', deco('joystick', STICK)), group('nodeRockerBar', deco('joystickKnob', STICK))]), {
    x: -382,
    y: -168,
    width: 260,
    height: 240,
    anchor: 'LLB',
  }),
  spot('nodeUI', { width: 1024, height: 576 }),
]);
