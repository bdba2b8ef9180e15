import { area, deco, group, spot } from '@/kit/words';

/**
 * What takes taps on the map lies under it, so that the signs over people's heads come first; over both the joystick, over all the HUD.
 * Each part keeps to its own edge of the screen.
 */
export default area({ width: 1024, height: 576 }, [
  spot('nodeTouch'),
  spot('nodeRoot'),
  spot('nodeCammera'),
  group('noderockeClickRange', area({}, [group('nodeRockerBg', deco('joystick')), group('nodeRockerBar', deco('joystickKnob'))]), {
    x: -382,
    y: -168,
    width: 260,
    height: 240,
    anchor: 'LLB',
  }),
  spot('nodeUI', { width: 1024, height: 576 }),
]);
