/*
 * Lays out the whole phone for both models: each has its own background, main page and shell, and
 * `init` in vPhoneDialog.ts shows one set and hides the other. Pages, app buttons, dots and
 * messages start empty and are filled by that class. Opened apps are added to `nodeRoot`, beside
 * the main page and the lock page.
 */
import { pages } from '@/kit/fields';
import { PHONE_PAGE } from '@/kit/phoneApp';
import { phoneShell } from '@/kit/phoneBody';
import { color } from '@/kit/style';
import { area, closeButton, column, grid, group, image, picture, row, spot, text, touchable } from '@/kit/words';
import { lockPage } from '../lockPage';

const white = { color: color.white } as const;

/**
 * The page view's 308 by 340 must match the pages that `initNew` makes, which hold three rows of
 * buttons 110 apart. The empty row gets one dot per page.
 */
const newMain = group(
  'nodeNewMain',
  area(PHONE_PAGE, [
    column(
      [
        text('labelNewDay', 'heading', { ...white, size: 34 }),
        row([text('labelNewWeek', 'title', white), text('labelNewWeather', 'title', white)], { gap: 10 }),
      ],
      {
        items: 'start',
        gap: 0,
        width: 268,
        height: 80,
        x: 0,
        y: 180,
      },
    ),
    pages('pageView', { width: 308, height: 340, x: 0, y: -36 }),
    group('nodeNewIndicator', row([], { gap: 10 }), { x: 0, y: -214 }),
  ]),
);

/**
 * The grid's three columns and its height are starting values: `initOld` uses four columns for
 * more than nine apps and moves the grid according to its height.
 */
const oldMain = group(
  'nodeOldMain',
  area(PHONE_PAGE, [
    row([text('labelOldDay', 'heading', { color: color.ink, size: 34 }), text('labelOldDate', 'title', { color: color.ink })], {
      gap: 12,
      x: 0,
      y: 186,
    }),
    group('nodeOldLayout', grid([], { columns: 3, gap: 2, items: 'start' }), { x: 0, y: 0 }),
  ]),
);

/**
 * `nodeMessages` stands outside `nodeAllNode`, so it doesn't slide in with the phone. Its cards
 * are 268 wide, so at x 345 they begin at 211, or at 177.5 when scaled by 1.25, still right of the
 * phone's edge at 165.
 */
export default area({ width: 1024, height: 576 }, [
  image('spriteRole', { width: 330, height: 380 }, { x: -340, y: -98 }),
  group(
    'nodeAllNode',
    area({ width: 330, height: 556 }, [
      image('spriteWallpaper', { width: 308, height: 534 }),
      group('nodeOldGround', picture('game/phone/wallpaperOld'), { x: 0, y: 10 }),
      spot('nodeSky', { x: 0, y: 0 }),
      group('nodeRoot', area(PHONE_PAGE, [group('nodePageMain', area(PHONE_PAGE, [newMain, oldMain])), lockPage]), { x: 0, y: 2 }),
      group(
        'nodeNewShell',
        phoneShell('new', [
          group(
            'nodeNewTitle',
            area({ width: 308, height: 30 }, [text('labelNewTime', 'number', { x: -110, y: 0 }), text('labelNewTemp', 'number', { x: 110, y: 0 })]),
            { x: 0, y: 249 },
          ),
          closeButton('buttonNewCloseMain', { x: 196, y: 246 }),
        ]),
      ),
      group(
        'nodeOldShell',
        phoneShell('old', [
          text('labelOldTime', 'note', { color: color.ink, x: 0, y: 241 }),
          touchable('buttonOldCloseMain', area({ width: 120, height: 50 }, [picture('game/phone/keyOff', { x: 0, y: 2 })]), { x: 0, y: -252 }),
        ]),
      ),
      spot('nodeTouchMask', { ...PHONE_PAGE, x: 0, y: 2, hidden: true }),
    ]),
  ),
  group('nodeMessages', column([], { gap: 12 }), { x: 345, y: 0 }),
]);
