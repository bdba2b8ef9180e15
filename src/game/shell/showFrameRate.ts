import { engine, FRAME } from '@/engine/engine';
import type { Node } from '@/engine/node';
import { platform } from '@/engine/platform/platform';
import { words } from '@/kit/build';
import { color } from '@/kit/style';
import { game } from '@/zvframework/game';

let shown: Node | null = null;

/** Shows frames a second in the lower left corner, until the page is closed. */
export function showFrameRate(): void {
  if (shown?.isValid) return;
  const { node, label } = words('', 'note', { color: color.white, outline: { color: color.ink, width: 3 } });
  shown = game.mgrTip.getTipRootNode().addChild(node);
  shown.setAnchorPoint(0, 0);
  shown.setPosition(8, 6);
  let frames = 0;
  let since = platform.ticks();
  engine.on(
    FRAME.beforeDraw,
    () => {
      frames++;
      const passed = platform.ticks() - since;
      if (passed < 500) return;
      label.string = `${Math.round((frames * 1000) / passed)} 帧/秒`;
      frames = 0;
      since += passed;
    },
    node,
  );
}
