/*
 * Lays out the workshop: four tabs and the core button on top, the list of things on the left, and
 * the picked thing with its costs on the right. vManorCoreDialog fills the named fields, so a name
 * changed here must change there too. The right side sits in an area of fixed size, which holds
 * its place while nodeInfo is hidden. The lists leave room for their cells: four of 112 with gaps
 * of 2 take 454 of the 466 across.
 */
import { list } from '@/kit/list';
import { windowDialog } from '@/kit/screens';
import { area, bubble, card, column, group, icon, image, mainButton, row, say, text, touchable } from '@/kit/words';

/**
 * The words are drawn twice, plain and in white on a bubble of the same size, so switching the one
 * group changes the look of the whole tab. The const type parameters keep both names as literal
 * types; the dialog depends on this when it reaches nodeActive1 to nodeActive4 through a name
 * built from the type number. A tab's number must therefore agree in its button, its group and the
 * dialog's handler.
 */
const tab = <const N extends string, const A extends string>(field: N, active: A, says: string) =>
  touchable(
    field,
    area({ width: 112, height: 46 }, [
      bubble('tab', [], { width: 112, height: 42, x: 0, y: 0 }),
      say(says, 'title', { x: 0, y: 2 }),
      group(active, bubble('tabOn', [say(says, 'title', { color: 0xffffff })], { width: 112, height: 42, padding: 0, justify: 'center' }), {
        x: 0,
        y: 0,
      }),
    ]),
  );

/** The workshop. Missing materials are shown in the list of costs. */
export default windowDialog({ title: '核心工坊', width: 880, gap: 12, keeper: { who: 'NPCFather', says: '料备齐，话少说。……茶给我递一下。' } }, [
  row(
    [
      row(
        [
          tab('buttonType1', 'nodeActive1', '建筑'),
          tab('buttonType2', 'nodeActive2', '装饰'),
          tab('buttonType3', 'nodeActive3', '房屋家具'),
          tab('buttonType4', 'nodeActive4', '工具'),
        ],
        { gap: 6 },
      ),
      touchable(
        'buttonCore',
        bubble('button-plain', [icon('gold-fire', 28), say('核心', 'title'), text('labelCoreNum', 'number')], {
          row: true,
          gap: 7,
          padding: { left: 14, right: 16, top: 7, bottom: 11 },
        }),
      ),
    ],
    { width: 836, spread: true },
  ),
  row(
    [
      column(
        [
          list('nodeListBuilding', { width: 466, height: 298, cell: [112, 114], columns: 4, gap: 2 }),
          bubble('inset', [icon('gold-fire', 24), text('labelMore', 'label', { width: 396, overflow: 'shrink' })], {
            row: true,
            width: 460,
            height: 46,
            gap: 9,
            padding: 9,
          }),
        ],
        { gap: 10 },
      ),
      area({ width: 352, height: 354 }, [
        group(
          'nodeInfo',
          card(
            [
              row(
                [
                  bubble('insetLight', [image('spriteIcon', 112)], { width: 132, height: 128, padding: 8 }),
                  column(
                    [
                      text('labelName', 'name'),
                      row([icon('house-with-garden', 22), say('舒适度', 'note'), text('labelComfort', 'number')], { gap: 5 }),
                      row([say('已有', 'note'), text('labelHaveNum', 'number'), text('labelLimitNum', 'number')], { gap: 3 }),
                    ],
                    { items: 'start', gap: 6 },
                  ),
                ],
                { gap: 12 },
              ),
              text('labelDesc', 'label', { width: 316, textAlign: 'center' }),
              list('nodeListMaterial', { width: 206, height: 58, cell: [96, 26], columns: 2, gap: 2 }),
              mainButton('buttonMake', '动 手', { width: 190, height: 54, size: 24 }),
            ],
            { width: 352, height: 354, padding: 14, gap: 10 },
          ),
          { x: 0, y: 0 },
        ),
      ]),
    ],
    { gap: 18, items: 'start' },
  ),
]);
