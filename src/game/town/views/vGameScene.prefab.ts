import { area, deco, group, spot } from '@/kit/words';

/** The map, over it the joystick, over all the HUD. Each part keeps to its own edge of the screen. */
export default area({ width: 1024, height: 576 }, [
  spot('nodeRoot'),
  spot('nodeCammera'),
  spot('nodeTouch'),
  group('noderockeClickRange', area({}, [group('nodeRockerBg', deco('joystick')), group('nodeRockerBar', deco('joystickKnob'))]), {
    x: -382,
    y: -168,
    width: 260,
    height: 240,
    anchor: 'LLB',
  }),
  spot('nodeUI', { width: 1024, height: 576 }),
]);
