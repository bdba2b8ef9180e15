import { area, deco, group, spot } from '@/kit/words';

/** Low enough for the list of tasks to end above it. */
const STICK = { x: 0, y: -24 } as const;

/**
 * What takes taps on the map lies under it, so that the signs over people's heads come first; over both the joystick, over all the HUD.
 * Each part keeps to its own edge of the screen.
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
