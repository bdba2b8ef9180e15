import type { Node } from '@/engine/node';
import { picture } from '@/kit/build';
import { addRolePart, RolePart } from '@/world/role/roleParts';
import { game } from '@/zvframework/game';

const SIZE = { width: 39, height: 41 } as const;
/** Map units from the player's feet to the middle of the picture, forwards and up. */
const [AHEAD, UP] = [26, 44];

/** The selfie stick in the player's hand during a stream, while the player stands or walks. */
class SelfieStick extends RolePart {
  private stick: Node | null = null;

  override update(): void {
    const bFree = game.mgrOutdoorLive.isInOutdoorLive() && /^(idle|walk)$/.test(this.role.spine?.getCurAnimation() ?? '');
    if (!bFree && !this.stick) return;
    if (!this.stick?.isValid) this.stick = this.role.resNode?.addChild(picture('game/ownlive/stick', SIZE), 2) ?? null;
    if (!this.stick) return;
    this.stick.active = bFree;
    const side = -this.role.getForward();
    this.stick.scaleX = side;
    this.stick.setPosition(side * AHEAD, UP);
  }
}

declare module '@/world/role/roleParts' {
  interface RoleParts {
    selfieStick: SelfieStick;
  }
}
addRolePart('selfieStick', SelfieStick);
