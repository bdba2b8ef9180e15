/*
 * Lays out the panel with the list of fireworks, or a way to the shop when there are none. The two
 * buttons stand outside `nodeTarget`, the part that slides, so they keep their place while the
 * panel moves.
 */
import { list } from '@/kit/list';
import { area, bubble, group, okButton, plainButton, row, say } from '@/kit/words';

/**
 * Shared by the panel and its buttons: the button that hides the panel sits at y 85, 20 above its
 * upper edge at 65.
 */
const [WIDTH, HEIGHT] = [424, 130] as const;

/** A panel below the player, between the joystick and the large button. It can be slid away. */
export default area({ width: 1024, height: 576 }, [
  group(
    'nodePanel',
    area({ width: WIDTH, height: HEIGHT }, [
      group(
        'nodeTarget',
        area({ width: WIDTH, height: HEIGHT }, [
          bubble('panelSmall', [], { width: WIDTH, height: HEIGHT, x: 0, y: 0 }),
          group('nodeHaveItem', list('nodeList', { width: WIDTH - 14, height: 121, cell: [97, 121], rows: 1, gap: 4 }), { x: 0, y: 0 }),
          group('nodeNoItem', row([say('口袋里一支也没有', 'label'), okButton('buttonBuy', '去烟花摊', { width: 118 })], { gap: 14 }), {
            x: 0,
            y: 0,
          }),
        ]),
        { x: 0, y: 0 },
      ),
      plainButton('buttonBack', '收起', { width: 84, height: 44, x: WIDTH / 2 - 46, y: HEIGHT / 2 + 20 }),
      plainButton('buttonOut', '烟花', { width: 104, height: 44, icon: 'firecracker', x: WIDTH / 2 - 56, y: -HEIGHT / 2 + 24, hidden: true }),
    ]),
    { x: -46, y: -225, anchor: 'LB' },
  ),
]);
