/*
 * Turns the last page of the old era and uncovers the title of the new one. Both titles and both
 * figures are set first; then a single tween runs the page turn, the cheering and the appearance
 * of the button that closes the dialog.
 */
import { ease } from '@/engine/easing';
import { tween } from '@/engine/tween';
import { pop } from '@/kit/bite';
import { color } from '@/kit/style';
import { addPlayer } from '@/world/role/addPlayer';
import { game } from '@/zvframework/game';
import { dialog } from '@/zvframework/view/view';
import type prefab from './vTimesNewsTimesChangeDialog.prefab';

const SIZE = 0.9;
/** Seconds before the old page turns, and for half of its turn. */
const [READ, TURN] = [0.9, 0.35];
/**
 * Era 2 becomes 第二卷; from era 5 on there is no numeral in the string, so the digit itself is
 * shown.
 */
const titleOf = (times: number, name: string): string => `第${'一二三四'[times - 1] ?? times}卷 · ${name}`;

/** Announces a new era on its first morning. */
export class vTimesNewsTimesChangeDialog extends dialog<typeof prefab>() {
  override onResourceLoaded(): void {
    this.bFullScreen = true;
    const { times, name } = game.mgrTimeNews.getCurTimeConfig();
    this.labelEra.node.color = color.plate;
    this.labelEra.string = titleOf(times, name);
    const before = game.mgrTimeNews.getCurTimesStageProgressData(times - 1, 1);
    this.labelOld.node.color = color.ink2;
    this.labelOld.string = before ? titleOf(times - 1, before.name) : '永兴';
    this.figureKeeper.show('NPCxiaoye', 'ty_idle');
    const role = addPlayer(this.nodeRole, SIZE);
    role.play('ty_idle');
    // The leaf's contents lie to the right of its origin, so scaling from 1 over 0 to -1 swings
    // the page to the left.
    tween(this.nodeLeaf)
      .delay(READ)
      .to(TURN, { scaleX: 0 }, ease.quadIn)
      .call(() => {
        // The page is edge-on here. With a negative scale the old title would appear mirrored.
        this.labelOld.node.active = false;
        pop(this.nodeNew);
      })
      .to(TURN, { scaleX: -1 }, ease.quadOut)
      .call(() => {
        this.figureKeeper.show('NPCxiaoye', 'victory');
        role.play('victory');
        // The button comes after 0.9 + 2 × 0.35 = 1.6 seconds, when the page has turned.
        this.nodeSays.active = this.buttonOk.node.active = true;
        pop(this.nodeSays);
        pop(this.buttonOk.node);
      })
      .start();
  }
  onTouchButtonOk(): void {
    this.closeDialog();
  }
}
