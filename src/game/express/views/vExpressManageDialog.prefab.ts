/*
 * Lays out the station's management window: upright tabs on the left and, beside them, three pages
 * for equipment, streets and staff. The pages are stacked on the same spot, so the dialog class
 * must keep just one of them active. The same holds inside the staff page, where the list of
 * employees, the list of applicants and the empty page overlap. The two equipment rows start empty
 * and are filled with cards at run time.
 */
import type { Label } from '@/engine/label';
import type { Node } from '@/engine/node';
import type { Sprite } from '@/engine/sprite';
import { tabs } from '@/kit/controls';
import { list } from '@/kit/list';
import { emptyPage } from '@/kit/people';
import type { Piece } from '@/kit/piece';
import { windowDialog } from '@/kit/screens';
import { area, column, group, icon, image, inset, mainButton, okButton, price, row, say, text, touchable } from '@/kit/words';
import type { ScleableButton } from '@/zvframework/component/ScleableButton';

/**
 * The size of a page. Equipment cards are added at 136 wide with gaps of 8, so five of them take 5
 * * 136 + 4 * 8 = 712 and still fit into 724.
 */
const [WIDTH, HEIGHT] = [724, 396];
const sheet = { width: WIDTH, height: HEIGHT };
/**
 * Shared by the three pages, which puts them on top of each other in the middle of the sheet.
 */
const page = { x: 0, y: 0 };

/**
 * The named parts of one street card, with the number in each name: for N = 2 these are nodeArea2,
 * buttonArea2, labelArea2 and so on. The dialog class reaches them by names built from a street's
 * id, and these literal types let the compiler check that.
 */
type Street<N extends number> = Piece<
  { [K in `nodeArea${N}` | `nodeAreaLock${N}` | `nodeAreaFlag${N}`]: Node } & { [K in `spriteArea${N}` | `spriteAreaIcon${N}`]: Sprite } & {
    [K in `buttonArea${N}`]: ScleableButton;
  } & { [K in `labelArea${N}` | `labelAreaDesc${N}`]: Label }
>;
/**
 * Builds the card of street n. The cast goes through unknown, so the compiler does not compare the
 * parts with Street: a part that is added, renamed or removed here must be changed there by hand.
 * Lock and flag share one corner at (62, 56) and would cover each other. Two rows of cards are 176
 * + 10 + 176 = 362 high, which matches the panel beside them, and the page is 390 + 14 + 300 = 704
 * wide.
 */
const street = <const N extends 1 | 2 | 3 | 4>(n: N): Street<N> =>
  group(
    `nodeArea${n}`,
    touchable(
      `buttonArea${n}`,
      area({ width: 190, height: 176 }, [
        image(`spriteArea${n}`, { width: 186, height: 172 }, { path: '2d/ui/kit/card', x: 0, y: 0 }),
        image(`spriteAreaIcon${n}`, 76, { x: 0, y: 34 }),
        text(`labelArea${n}`, 'title', { x: 0, y: -20 }),
        text(`labelAreaDesc${n}`, 'note', { width: 164, textAlign: 'center', x: 0, y: -54 }),
        group(`nodeAreaLock${n}`, icon('locked', 34), { x: 62, y: 56 }),
        group(`nodeAreaFlag${n}`, icon('triangular-flag', 34), { x: 62, y: 56 }),
      ]),
    ),
  ) as unknown as Street<N>;

/** The management of the station: its equipment, its deliveries and its staff. */
export default windowDialog(
  {
    title: '飞鸟驿站',
    width: 880,
    money: true,
    keeper: { who: 'ExpressChief', says: '人好找，好人难留。', face: 'talk' },
    row: true,
    gap: 16,
    padding: { left: 22, right: 22, top: 40, bottom: 20 },
  },
  [
    tabs('tabsPage', {
      upright: true,
      tabs: [
        { says: '设备', icon: 'wrench', button: 'buttonDevice' },
        { says: '片区', icon: 'world-map', button: 'buttonArea' },
        { says: '员工', icon: 'identification-card', button: 'buttonStaff' },
      ],
    }),
    area(sheet, [
      group(
        'nodeDevice',
        column(
          [
            say('货架', 'title'),
            group('nodeShelvesLayout', row([], { gap: 8, width: WIDTH, height: 152 })),
            say('扫描门', 'title'),
            group('nodeMachineLayout', row([], { gap: 8, width: WIDTH, height: 152 })),
          ],
          { ...sheet, gap: 6, items: 'start' },
        ),
        page,
      ),
      group(
        'nodeArea',
        row(
          [
            column([row([street(1), street(2)], { gap: 10 }), row([street(3), street(4)], { gap: 10 })], { gap: 10 }),
            group(
              'nodeAreaInfos',
              inset(
                [
                  text('labelAreaName', 'name'),
                  text('labelAreaDesc', 'body', { width: 250, textAlign: 'center' }),
                  group('nodeAreaAdd', row([say('那边的客人多给', 'label'), text('labelAreaAdd', 'bigNumber')], { gap: 8 })),
                  group('nodeAreaLock', row([icon('locked', 26), say('口碑要到', 'label'), image('spriteAreaUnLockNeed', 40)], { gap: 8 })),
                  group('nodeAreaUnlocked', say('已签约，等着收件吧', 'label')),
                  group(
                    'nodeAreaCost',
                    column([price('labelAreaCost', { big: true }), mainButton('buttonAreaUnlock', '签约', { width: 170, height: 56 })], { gap: 10 }),
                  ),
                  group('nodeAreaAd', okButton('buttonAreaUnlockAd', '提前开通', { icon: 'video', height: 52 })),
                ],
                { width: 300, height: 362, gap: 14, justify: 'center' },
              ),
            ),
          ],
          { ...sheet, gap: 14 },
        ),
        page,
      ),
      group(
        'nodeStaff',
        area(sheet, [
          group(
            'nodeStaffPages',
            tabs('tabsStaff', {
              tabs: [
                { says: '名单', button: 'buttonStaffManage' },
                { says: '招人', button: 'buttonStaffHire' },
              ],
            }),
            { x: -254, y: 176 },
          ),
          text('labelStaffHire', 'label', { x: 250, y: 176 }),
          list('nodeStaffManageList', { x: 0, y: -26, width: 716, height: 344, cell: [700, 136], gap: 6 }),
          emptyPage(
            { who: 'ExpressChief', says: '还没有人。', missing: 'identification-card', leads: '去看看' },
            { x: 0, y: -26, width: 700, height: 320 },
          ),
          list('nodeStaffHireList', { x: 0, y: -26, width: 716, height: 300, cell: [164, 274], rows: 1, gap: 8 }),
        ]),
        page,
      ),
    ]),
  ],
);
