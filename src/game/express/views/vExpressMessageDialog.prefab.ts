/*
 * Lays out the check of a waybill: the customer's place on the left, the card and the two answers
 * on the right. The quoted names, such as `labelPhone` or `nodeScan`, become members of the dialog
 * class through `typeof prefab`, so both sides must keep the same names. The scan bar, the phone
 * and the stamp come after the card in the same area; the dialog makes them transparent at first
 * and animates them from the places given here once the player confirms.
 */
import { windowDialog } from '@/kit/screens';
import { color } from '@/kit/style';
import { area, bubble, column, dangerButton, group, icon, inset, okButton, picture, row, say, spot, text } from '@/kit/words';

/**
 * The const type parameter keeps the field name as a literal type, so that the dialog gets a
 * member of exactly that name. A line takes 60 + 6 + 230 = 296, within the 322 that the card
 * leaves (350 less 14 on both sides).
 */
const line = <const F extends string>(says: string, field: F) =>
  row([say(says, 'note', { width: 60 }), text(field, 'label', { width: 230 })], { gap: 6 });

/** The waybill and the customer who holds it out. */
export default windowDialog(
  { title: '核对面单', width: 690, closable: false, row: true, gap: 18, padding: { left: 24, right: 24, top: 40, bottom: 26 } },
  [
    inset([spot('nodeNpc', { width: 210, height: 300 })], { padding: 8 }),
    column(
      [
        area({ width: 360, height: 226 }, [
          group(
            'nodeOrder',
            bubble(
              'card',
              [
                row(
                  [
                    bubble('plate', [picture('game/express/bird', { width: 50, height: 30 })], { width: 70, height: 38, padding: { bottom: 4 } }),
                    text('labelOrderNumber', 'number'),
                  ],
                  { width: 310, spread: true },
                ),
                line('收件人', 'labelRecipient'),
                row([say('手机', 'note', { width: 60 }), text('labelPhone', 'bigNumber')], { gap: 6, width: 310 }),
                line('地址', 'labelAddress'),
                line('备注', 'labelRemark'),
              ],
              { width: 350, height: 220, gap: 8, padding: 14, justify: 'center' },
            ),
            { x: 0, y: 0 },
          ),
          group('nodeScan', bubble('fill', [], { width: 8, height: 214 }), { x: -160, y: 0 }),
          group('nodeCursor', icon('mobile-phone', 74), { x: -150, y: 0 }),
          group(
            'nodeSuccess',
            bubble('plateRed', [say('出 库', 'heading', { color: color.white })], { padding: { left: 26, right: 26, top: 8, bottom: 12 } }),
            {
              x: 40,
              y: -20,
            },
          ),
        ]),
        area({ width: 350, height: 56 }, [
          okButton('buttonConfirm', '扫码出库', { width: 166, height: 56, x: -90, y: 0 }),
          dangerButton('buttonReturn', '拒绝扫码', { width: 166, height: 56, x: 90, y: 0 }),
        ]),
      ],
      { gap: 14 },
    ),
  ],
);
