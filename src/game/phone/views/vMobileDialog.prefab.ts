/*
 * Lays out the incoming call inside a phone body: the caller on top, the receiver and its arrows
 * below. `vMobileDialog` fills the caller's nodes and moves the others by their names.
 */
import { phoneBody } from '@/kit/phoneBody';
import { color } from '@/kit/style';
import { area, deco, group, image, picture, say, text } from '@/kit/words';

const white = { color: color.white } as const;

/**
 * `nodeRoot` holds the whole phone, so it slides in and shakes as one. `nodeCall` rests at height
 * 0, from which the swipe is measured. `nodeArrow3` is the lowest arrow and blinks first, so the
 * light climbs from 56 to 100.
 */
export default area({ width: 1024, height: 576 }, [
  group(
    'nodeRoot',
    phoneBody(
      [
        picture('game/phone/callGround'),
        image('spriteCaller', 118, { x: 0, y: 97 }),
        text('labelCaller', 'heading', { ...white, x: 0, y: 6 }),
        text('labelFrom', 'label', { ...white, x: 0, y: -24 }),
        area({ width: 308, height: 300, x: 0, y: -182 }, [
          group(
            'nodeArrows',
            area({ width: 60, height: 80 }, [
              group('nodeArrow1', picture('game/phone/chevron'), { x: 0, y: 100 }),
              group('nodeArrow2', picture('game/phone/chevron'), { x: 0, y: 78 }),
              group('nodeArrow3', picture('game/phone/chevron'), { x: 0, y: 56 }),
            ]),
          ),
          group(
            'nodeCall',
            area({ width: 88, height: 88 }, [
              deco('round76-ok', { x: 0, y: 0 }),
              picture('game/phone/receiver', { x: 0, y: 14 }),
              say('接听', 'title', { ...white, size: 18, x: 0, y: -12 }),
            ]),
          ),
        ]),
      ],
      { ink: color.white, branded: '2d/ui/mobile/bgMi' },
    ),
  ),
]);
