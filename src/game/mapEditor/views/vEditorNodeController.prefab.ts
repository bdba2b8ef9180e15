/*
 * Lays out the editing panel from top to bottom: a title with a drag badge, two columns of number
 * boxes, the scaling switch with the two anchor boxes, and a three by three pad of anchor buttons
 * beside a small drawing. The spots stay empty here. The view puts a vEditorInputBox into each
 * nodeInputBox spot and draws on nodeGraphics.
 */
import { area, bubble, column, group, panel, picture, plainButton, row, say, spot, text } from '@/kit/words';

/**
 * Room for one vEditorInputBox, whose row is 44 + 4 + 88 + 4 + 44 = 184 wide and 44 high.
 */
const SIZE = { width: 190, height: 46 } as const;
/**
 * The Y spots have no caption, so the columns align at the end to keep them under the X spots. N
 * keeps the literal field name, by which the view reaches the spot.
 */
const line = <const N extends string>(says: string, field: N) => row([say(says, 'note', { width: 84 }), spot(field, SIZE)], { gap: 4 });
const anchor = <const N extends string>(field: N, sign: string) => plainButton(field, sign, { width: 46, height: 44 });

/** The panel for a node's place, size and angle. */
export default group(
  'nodePanel',
  panel(
    [
      row([text('labelPos', 'title', { width: 210, overflow: 'shrink' }), group('nodePosDrag', bubble('badge', [], { width: 44, height: 44 }))]),
      row(
        [
          column(
            [
              line('坐标调整：', 'nodeInputBoxX'),
              spot('nodeInputBoxY', SIZE),
              line('旋转度：', 'nodeInputBoxRot'),
              line('排序：', 'nodeInputBoxOrder'),
            ],
            {
              items: 'end',
              gap: 4,
            },
          ),
          column([line('缩放：', 'nodeInputBoxScaleX'), spot('nodeInputBoxScaleY', SIZE), line('斜切：', 'nodeInputBoxSkewX')], {
            items: 'end',
            gap: 4,
          }),
        ],
        { gap: 10 },
      ),
      row(
        [plainButton('buttonEqualScale', '非等比缩放', { label: 'labelEqualScale' }), spot('nodeInputBoxApx', SIZE), spot('nodeInputBoxApy', SIZE)],
        { gap: 4 },
      ),
      row([
        say('锚点：', 'note'),
        column(
          [
            row([anchor('buttonAnchorLeftTop', '↖'), anchor('buttonAnchorTop', '↑'), anchor('buttonAnchorRightTop', '↗')], { gap: 2 }),
            row([anchor('buttonAnchorLeft', '←'), anchor('buttonAnchorCenter', '·'), anchor('buttonAnchorRight', '→')], { gap: 2 }),
            row([anchor('buttonAnchorLeftBottom', '↙'), anchor('buttonAnchorBottom', '↓'), anchor('buttonAnchorRightBottom', '↘')], { gap: 2 }),
          ],
          { gap: 2 },
        ),
        area({ width: 120, height: 120 }, [picture('2d/ui/kit/rays', { x: 0, y: 0, width: 110, height: 110 }), spot('nodeGraphics', { x: 0, y: 0 })]),
      ]),
    ],
    { gap: 6, padding: 12 },
  ),
);
