import { Layout } from '@/engine/layout';
import { tween } from '@/engine/tween';
import type { vHud } from '../views/vHud';

/** Seconds between the starts of two neighbouring buttons. */
const STEP = 0.07;

/** A row of buttons that folds away to the right. */
export class HudFoldingRow {
  private _bTelescopingIn = true;
  private _bTelescopingActing = false;

  constructor(private readonly hud: vHud) {}

  get bFolded(): boolean {
    return this._bTelescopingIn;
  }

  doOutTelescoping(): void {
    if (!this.begin(false)) return;
    const { nodeTelescoping, buttonTelescopingOut } = this.hud;
    buttonTelescopingOut.node.active = false;
    nodeTelescoping.active = true;
    const places = this.buttons.map(({ x }) => x);
    this.buttons.forEach((button, i) => {
      button.x = this.folded(button.width);
      tween(button)
        .to(STEP * (i + 1), { x: places[i]! })
        .start();
    });
    this.end(() => {
      this.hud.buttonTelescopingIn.node.active = true;
    });
  }

  doInTelescoping(): void {
    if (!this.begin(true)) return;
    this.hud.buttonTelescopingIn.node.active = false;
    const { buttons } = this;
    buttons.forEach((button, i) => {
      tween(button)
        .delay(STEP * (buttons.length - 1 - i))
        .to(STEP * (i + 1), { x: this.folded(button.width) })
        .start();
    });
    this.end(() => {
      this.hud.nodeTelescoping.active = false;
      this.hud.buttonTelescopingOut.node.active = true;
    });
  }

  /** The buttons from right to left, the order in which they unfold. */
  private get buttons() {
    return this.hud.nodeTelescoping.children.filter(({ active }) => active).reverse();
  }
  private folded(width: number): number {
    return (this.hud.nodeTelescoping.width - width) / 2;
  }
  private begin(into: boolean): boolean {
    if (this._bTelescopingActing || this._bTelescopingIn === into) return false;
    this._bTelescopingActing = true;
    this._bTelescopingIn = into;
    this.layout.enabled = false;
    return true;
  }
  private end(show: () => void): void {
    tween(this.hud.nodeTelescoping)
      .delay(STEP * this.buttons.length)
      .call(() => {
        this._bTelescopingActing = false;
        this.layout.enabled = true;
        show();
      })
      .start();
  }
  private get layout(): Layout {
    return this.hud.nodeTelescoping.getComponent(Layout)!;
  }
}
