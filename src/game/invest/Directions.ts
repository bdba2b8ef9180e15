/*
 * Lets the player pick one of up to five trades and reports the choice through a callback. The
 * constructor fills the buttons once; after that a touch only changes the selected index, and
 * show() redraws highlight, description and confirm button from it. Indexes point into the list
 * that mgrInvest returns anew on each read.
 */
import { cfg } from '@/cfg';
import { picture } from '@/kit/build';
import type { Bound } from '@/kit/piece';
import { color } from '@/kit/style';
import { game } from '@/zvframework/game';
import type { directionPage } from './pages';

const PLACES = [1, 2, 3, 4, 5] as const;

/** The choice of a shop's trade; `present` is the current one, and `first` the text before a choice. */
export class Directions {
  private selectIndex: number;

  constructor(
    private readonly view: Bound<typeof directionPage>,
    private readonly present: number,
    fOnSure: (industryId: number) => void,
    private readonly first = '点击按钮选择投资方向',
  ) {
    // Gives -1 when the present trade is not in the list: no place is then highlighted, and the
    // opening text stands in for a description.
    this.selectIndex = this.ids.indexOf(present);
    for (const [i, n] of PLACES.entries()) {
      const industry = cfg.get_investment_industry_db(this.ids[i] ?? 0);
      const button = view[`buttonDirection${n}`];
      button.node.active = industry !== undefined;
      if (!industry) continue;
      view[`labelDirection${n}`].string = industry.name;
      button.node.addChild(picture(industry.icon, { width: 58, height: 58 })).setPosition(0, 16);
      button.registerOnTouchCallback(() => {
        this.selectIndex = i;
        this.show();
      });
    }
    // The index is valid here because show() hides this button while nothing is chosen.
    view.buttonDirectionSure.registerOnTouchCallback(() => fOnSure(this.ids[this.selectIndex]!));
    this.show();
  }
  private get ids(): number[] {
    return game.mgrInvest.getSetUpIndustryIds();
  }
  private show(): void {
    const chosen = this.ids[this.selectIndex];
    for (const [i, n] of PLACES.entries()) {
      this.view[`nodeDirectionOn${n}`].active = i === this.selectIndex;
      this.view[`labelDirection${n}`].node.color = i === this.selectIndex ? color.tomatoDark : color.ink;
    }
    this.view.labelDirection.string = chosen ? cfg.get_investment_industry_db(chosen)!.desc : this.first;
    this.view.buttonDirectionSure.node.active = chosen !== undefined && chosen !== this.present;
  }
}
