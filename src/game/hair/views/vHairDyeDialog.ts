/*
 * Previews dyes on the player's present hair and starts the dyeing. A tap on a cell goes to
 * `choose`, which stores the id, redraws the list and the button and lets `showColor` update the
 * mirror. The stored id is what the cells' highlight, the button's look and the dyeing itself go
 * by. Mixing new dyes happens in another dialog, after which the list is read again.
 */
import { cfg } from '@/cfg';
import { show } from '@/kit/build';
import { watchPurse } from '@/kit/purse';
import { lookLike } from '@/kit/words';
import { takeTime } from '@/world/work/takeTime';
import { CustomTween } from '@/zvframework/CustomTween';
import { game } from '@/zvframework/game';
import { formatNumToStr } from '@/zvframework/tools/texts';
import { dialog } from '@/zvframework/view/view';
import { openSalon } from '../salon';
import type prefab from './vHairDyeDialog.prefab';
import type { vHairDyeItem } from './vHairDyeItem';

/** The player tries dyes in the mirror and has their hair dyed. */
export class vHairDyeDialog extends dialog<typeof prefab>() {
  /**
   * 0 while nothing is chosen.
   */
  private selectHairDyeId = 0;

  override onResourceLoaded(): void {
    this.bFullScreen = true;
    openSalon(this, '颜色是有脾气的，相信我。');
    // Cells read the chosen id only when they are filled, so a new choice needs `refresh` to move
    // the highlight.
    this.hairDyeReuseList.setCells('vHairDyeItem', (cell: vHairDyeItem, dyeId: number) => {
      cell.context.fOnClick = (id) => this.choose(id);
      cell.fillData(dyeId, this.selectHairDyeId);
    });
    this.refresh();
    watchPurse(this.labelMoney);
    CustomTween.rotateForever(this.nodeLight, 5);
    // Puts the present colour in the mirror without choosing it: the id stays 0 and the button
    // stays off.
    this.showColor(game.mgrHaircut.getCurHairDyeId());
  }
  private refresh(): void {
    const ids = game.mgrHaircut.getAllHairDye(false, false);
    this.hairDyeReuseList.setDatas(ids);
    this.nodeEmpty.active = ids.length === 0;
    lookLike(this.buttonDyeHair, this.selectHairDyeId ? 'main' : 'off');
  }
  /** Shows the colour in the mirror. Returns false if the present style doesn't exist in it. */
  private showColor(dyeId: number): boolean {
    const { mgrHaircut } = game;
    const slot = mgrHaircut.getHairSlotData(mgrHaircut.getRoleHairStyle(), dyeId);
    const row = cfg.get_hair_dye_db(dyeId);
    // Tested before anything is drawn, so the mirror and the name keep their last state when the
    // style lacks this colour.
    if (!slot || !row) return false;
    show(this.spriteHairIcon, slot.icon);
    this.reflection.show(slot.hairId, dyeId);
    this.labelColorName.string = row.colorName;
    if (row.colorIcon) show(this.spriteColor, row.colorIcon);
    return true;
  }
  private choose(dyeId: number): void {
    if (dyeId === this.selectHairDyeId) return;
    this.selectHairDyeId = dyeId;
    this.refresh();
    if (!this.showColor(dyeId)) return;
    // The row exists here, because `showColor` returns true only after finding it.
    const { cost, selectDesc } = cfg.get_hair_dye_db(dyeId)!;
    this.nodeSelectInfo.active = true;
    this.labelCost.string = formatNumToStr(cost);
    this.labelDesc.string = selectDesc;
  }

  onTouchButtonDyeHair(): void {
    // A tap while the dialog closes must not start another hour of dyeing.
    if (this.bClosing) return;
    // Without a choice the player gets a tip. Otherwise `canDye` has to agree before time and
    // money are spent, and the dialog closes only if `dyeHair` succeeds.
    if (!this.selectHairDyeId) game.mgrTip.showMsgTip('先挑一支颜色。');
    else if (game.mgrHaircut.canDye(this.selectHairDyeId))
      takeTime(
        { minutes: 60, price: cfg.get_hair_dye_db(this.selectHairDyeId)!.cost },
        () => game.mgrHaircut.dyeHair(this.selectHairDyeId) && this.closeDialog(),
      );
  }
  onTouchButtonMakeHairDye(): void {
    // This dialog may be gone by the time the other one closes, hence the test of `isValid`.
    game.mgrDirector.openDialog('vHairDyeMakeDialog', { fOnDialogClose: () => this.isValid && this.refresh() });
  }
}
