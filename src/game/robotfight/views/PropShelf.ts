import { cfg } from '@/cfg';
import type { Label } from '@/engine/label';
import type { Node } from '@/engine/node';
import type { Touch } from '@/engine/touch';
import type { ScleableButton } from '@/zvframework/component/ScleableButton';
import { game } from '@/zvframework/game';
import type { vHappyFightBag } from './vHappyFightBag';

const ON_PAGE = 16;
const COLUMNS = 4;

interface Parts {
  nodeOwnPropRoot: Node;
  labelOwnPage: Label;
  buttonLeft: ScleableButton;
  buttonRight: ScleableButton;
}

export const ownedProps = (): number[] =>
  Object.values(cfg.get_happy_fight_prop_db_map())
    .map(({ id }) => id)
    .filter((id) => game.mgrBag.getItemAmount(id) > 0);

/** All props of the player in pages, beside the robot's bag and in the upgrade dialog. */
export class PropShelf {
  private readonly slots: vHappyFightBag[] = [];
  private page = 1;

  /** `bClick`: props are only tapped. Otherwise `fOnClick` gets each step of a touch. */
  constructor(
    private readonly parts: Parts,
    private readonly bClick: boolean,
    private readonly fOnClick: (touch: Touch, item: vHappyFightBag) => void,
  ) {}

  /** Shows the present page, or the one `by` pages on. */
  show(selectedId = 0, by = 0): void {
    const own = ownedProps();
    const pages = Math.max(1, Math.ceil(own.length / ON_PAGE));
    this.page = Math.max(1, Math.min(pages, this.page + by));
    const { labelOwnPage, buttonLeft, buttonRight } = this.parts;
    labelOwnPage.string = `第${this.page}页`;
    buttonLeft.node.active = this.page > 1;
    buttonRight.node.active = this.page < pages;
    for (let t = 0; t < ON_PAGE; t++) {
      const propId = own[(this.page - 1) * ON_PAGE + t];
      if (propId) this.slotAt(t).fillData(propId, selectedId);
      const slot = this.slots[t];
      if (slot) slot.active = propId !== undefined;
    }
  }
  private slotAt(t: number): vHappyFightBag {
    let slot = this.slots[t];
    if (!slot) {
      slot = game.mgrDirector.createView('vHappyFightBag', { fOnClick: this.fOnClick, bClick: this.bClick }) as vHappyFightBag;
      this.parts.nodeOwnPropRoot.addChild(slot).setPosition(((t % COLUMNS) - 1.5) * 104, (1.5 - Math.floor(t / COLUMNS)) * 100);
      this.slots[t] = slot;
    }
    return slot;
  }
}
