import { pages } from '@/kit/fields';
import { PHONE_PAGE } from '@/kit/phoneApp';
import { color } from '@/kit/style';
import { area, closeButton, flat, grid, group, image, picture, row, spot, text, touchable } from '@/kit/words';

const white = { color: color.white } as const;

export default area({ width: 1024, height: 576 }, [
  group(
    'nodeAllNode',
    area({ width: 330, height: 556 }, [
      group('nodeNewGround', area({ width: 308, height: 534 }, [image('spriteWallpaper', { width: 308, height: 534 })])),
      group('nodeOldGround', flat(0xdff0d0, { width: 308, height: 490 }), { x: 0, y: 10 }),
      group(
        'nodeRoot',
        area(PHONE_PAGE, [
          group(
            'nodePageMain',
            area(PHONE_PAGE, [
              group(
                'nodeNewMain',
                area(PHONE_PAGE, [
                  text('labelNewDay', 'heading', { ...white, size: 34, x: -66, y: 190 }),
                  group('nodeNewDate', row([text('labelNewWeek', 'title', white), text('labelNewWeather', 'title', white)], { gap: 10 }), {
                    x: -74,
                    y: 156,
                  }),
                  pages('pageView', { width: 308, height: 330, x: 0, y: -34 }),
                  group('nodeNewIndicator', row([], { gap: 10 }), { x: 0, y: -212 }),
                ]),
              ),
              group('nodeOldMain', group('nodeOldLayout', grid([], { columns: 4, gap: 2, items: 'start' })), { x: 0, y: 0 }),
            ]),
          ),
        ]),
        { x: 0, y: 2 },
      ),
      group(
        'nodeNewShell',
        area({ width: 330, height: 556 }, [
          picture('game/phone/newBody', { x: 0, y: 0 }),
          picture('game/phone/notch', { x: 0, y: 251 }),
          group(
            'nodeNewTitle',
            area({ width: 308, height: 30 }, [
              text('labelNewTime', 'number', { ...white, x: -110, y: 0 }),
              text('labelNewTemp', 'number', { ...white, x: 110, y: 0 }),
            ]),
            { x: 0, y: 249 },
          ),
          closeButton('buttonNewCloseMain', { x: 196, y: 246 }),
        ]),
      ),
      group(
        'nodeOldShell',
        area({ width: 330, height: 556 }, [
          picture('game/phone/oldBody', { x: 0, y: 0 }),
          text('labelOldTime', 'note', { color: color.ink, x: 0, y: 241 }),
          touchable('buttonOldCloseMain', area({ width: 120, height: 50 }, [picture('game/phone/keyOff', { x: 0, y: 2 })]), { x: 0, y: -252 }),
        ]),
      ),
      spot('nodeTouchMask', { x: 0, y: 0, width: 308, height: 534, hidden: true }),
    ]),
    { x: 0, y: 0 },
  ),
]);
