import { windowDialog } from '@/kit/screens';
import { area, bubble, card, column, group, icon, image, row, rule, say, spot, text, touchable } from '@/kit/words';

const fact = <const N extends string>(says: string, name: N, first: string) =>
  row([say(says, 'note'), text(name, 'number', { first })], { gap: 8, width: 130, justify: 'start' });

const attribute = <const B extends string, const P extends string>(button: B, which: string, says: string, points: P) =>
  touchable(button, card([icon(which, 36), say(says, 'title'), text(points, 'bigNumber')], { row: true, width: 268, height: 60, gap: 12 }));

const detail = <const N extends 'Power' | 'Skill'>(name: N) =>
  group(
    `node${name}Detail`,
    bubble('insetLight', [text(`label${name}Desc`, 'label', { width: 520 }), text(`label${name}Number`, 'note')], {
      width: 552,
      items: 'start',
      gap: 2,
    }),
  );

const badge = <const N extends '1' | '2' | '3'>(n: N, which: string) =>
  touchable(`buttonBadge${n}`, area({ width: 48, height: 48 }, [icon(which, 40, { x: 0, y: 0 })]));

/** The player's personal page, for both lives. `height` and `weight` are texts that stay as they are if the view doesn't set them. */
export const personalInformation = (height: string, weight: string) =>
  windowDialog({ title: '个人信息', width: 600, gap: 14, padding: { left: 24, right: 24, top: 46, bottom: 26 } }, [
    row(
      [
        image('spriteHead', 148),
        column(
          [
            row([fact('身高', 'labelHeight', height), fact('体重', 'labelWeight', weight)], { gap: 10 }),
            spot('nodeStates', { width: 276, height: 80 }),
            group('nodeBadge', row([badge('1', 'minibus'), badge('2', 'handshake'), badge('3', 'house-with-garden')], { gap: 8 })),
          ],
          { gap: 8, items: 'start' },
        ),
      ],
      { gap: 24 },
    ),
    bubble('insetLight', [icon('coin-handshake', 36), text('labelLife', 'label', { width: 470 })], { row: true, width: 552, gap: 12 }),
    rule(),
    row(
      [attribute('buttonPhysicalPower', 'flexed-biceps', '力量', 'labelPhysicalPower'), attribute('buttonSkill', 'light-bulb', '技巧', 'labelSkill')],
      { gap: 16 },
    ),
    detail('Power'),
    detail('Skill'),
  ]);

export default personalInformation('165cm', '58kg');
