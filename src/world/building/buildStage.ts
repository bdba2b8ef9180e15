import { DESIGN } from '@/engine/engine';
import { tabs } from '@/kit/controls';
import { list } from '@/kit/list';
import { keeper } from '@/kit/people';
import { type All, type Piece, type Pieces, piece } from '@/kit/piece';
import type { SpeakerLook, SpeakingPortrait } from '@/kit/SpeakingPortrait';
import { color } from '@/kit/style';
import type { Tabs } from '@/kit/Tabs';
import { area, blueButton, bubble, group, mainButton, panel, pill, plainButton, say, spot, touchable } from '@/kit/words';

const DRAWER = { width: 1000, height: 150 } as const;
/** Half the width of a tab. Two tabs stand over the left corner, and further ones beside them. */
const HALF_TAB = 52;
export const PAGE_CELL = { width: 128, height: 124 } as const;
const ROW = { width: 868, height: 130, cell: [PAGE_CELL.width, PAGE_CELL.height], rows: 1, gap: 16, padding: 5, x: 52, y: 0 } as const;

export interface BuildStageLook {
  /** The person behind the drawer, who comments on everything. */
  keeper: SpeakerLook;
  /** Icon and explanation of the value that counts on this ground. */
  worth: { icon: string; says: string };
  /** Texts and buttons of the tabs: the first two pages, and further ones. */
  pages: readonly { says: string; button: string }[];
  /** Text for an empty page. */
  none?: string;
}

/** The drawer from which things are pulled, with a person behind it. */
const drawer = <const P extends Pieces>(look: BuildStageLook, pages: P): Piece<All<P> & { keeper: SpeakingPortrait; tabsPage: Tabs }> =>
  piece(() => {
    const node = area(DRAWER, []).build();
    const somebody = keeper(look.keeper, 220);
    node.addChild(somebody.behind);
    node.addChild(tabs('tabsPage', { tabs: look.pages, x: -390 + HALF_TAB * (look.pages.length - 2), y: DRAWER.height / 2 + 14 }).build());
    node.addChild(panel([area({ width: DRAWER.width - 20, height: 132 }, pages)], { ...DRAWER, padding: 8 }).build());
    for (const part of somebody.before) node.addChild(part);
    somebody.stand(130, DRAWER.height / 2);
    return node;
  });

/**
 * The screen for building: the map from above, the drawer below it, money and values above it. `more`: parts that only this ground has. Things from
 * the drawer are put down on `nodeRoot`.
 */
export const buildStage = <const P extends Pieces, const Q extends Pieces>(look: BuildStageLook, more: P, pages: Q) =>
  area(DESIGN, [
    spot('nodeTouch'),
    spot('nodeRoot'),
    spot('nodeCammera'),
    group(
      'nodeUI',
      area(DESIGN, [
        group(
          'nodePreview',
          area(DESIGN, [
            plainButton('buttonExit', '退出', { x: -450, y: 254, anchor: 'LLT' }),
            blueButton('buttonPreview', '预览', { x: -346, y: 254, anchor: 'LLT' }),
            touchable('buttonProsperity', area({ width: 190, height: 48 }, [pill('labelProsperity', look.worth.icon, { width: 190, x: 0, y: 0 })]), {
              x: 0,
              y: 256,
              anchor: 'LT',
            }),
            group('nodeProsperityDesc', bubble('speech', [say(look.worth.says, 'label', { width: 300, textAlign: 'center' })]), {
              x: 0,
              y: 194,
              anchor: 'LT',
              hidden: true,
            }),
            pill('labelGold', 'coin', { width: 150, x: 420, y: 256, anchor: 'LRT' }),
            ...more,
            group(
              'nodeBottom',
              drawer(look, [
                list('nodeListPageType', { width: 92, height: 128, cell: [84, 36], columns: 1, gap: 4, padding: 2, x: -440, y: 0 }),
                list('nodeListPageBuild', ROW),
                list('nodeListPageDecorate', ROW),
                group('nodeNoneTip', say(look.none ?? '', 'body', { color: color.ink2, width: 600, textAlign: 'center' }), {
                  x: 52,
                  y: 0,
                  hidden: true,
                }),
                ...pages,
              ]),
              { x: 0, y: -218, anchor: 'LB' },
            ),
            spot('nodeDetailParent', { x: 318, y: 44, anchor: 'LR' }),
          ]),
        ),
        mainButton('buttonPreviewOver', '看够了', { x: 0, y: -240, anchor: 'LB', hidden: true }),
      ]),
    ),
  ]);
