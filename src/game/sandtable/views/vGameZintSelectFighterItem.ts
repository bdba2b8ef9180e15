/*
 * Draws a fighter's cell and reports a tap with the fighter's id. It decides nothing itself: the
 * owner passes in the chosen id and sets `fOnClick`. `fillData` sets both the on and off state of
 * each mark, so a cell can be filled again for another fighter.
 */
import { cfg } from '@/cfg';
import { game } from '@/zvframework/game';
import { requireResourceLoaded } from '@/zvframework/view/requireResourceLoaded';
import { view } from '@/zvframework/view/view';
import { portraitOf } from '../portraitOf';
import type prefab from './vGameZintSelectFighterItem.prefab';

/** A possible fighter for the player's side. */
export class vGameZintSelectFighterItem extends view<typeof prefab, { fOnClick?(fighterId: number): void }>() {
  fOnClick = this.context.fOnClick ?? null;
  private fighterId = 0;

  @requireResourceLoaded
  fillData(fighterId: number, selectedId: number): void {
    this.fighterId = fighterId;
    const { mgrSandTable } = game;
    const row = cfg.get_sand_table_emotion_fighter_db(fighterId)!;
    const bChosen = fighterId === selectedId;
    this.nodeSelected1.active = bChosen;
    this.nodeSelected2.active = bChosen;
    this.nodeNormal.active = !bChosen;
    const level = mgrSandTable.getFighterLevel(fighterId);
    this.labelLevel.string = `${level}级`;
    this.labelName.string = row.name;
    // Without a row for the mood, type 1 supplies the icon.
    const type = cfg.get_sand_table_emotion_db(row.emotionId)?.type ?? 1;
    this.spriteEmotionType.loadSpriteFrameAdaptDouble(cfg.get_sand_table_emotion_type_db(type)!.icon);
    this.spriteFighter.loadSpriteFrameAdaptDouble(portraitOf(row.image));
    this.labelSkillDesc.string = mgrSandTable.getFighterLevelConfig(fighterId, level)?.desc ?? '';
    // A locked fighter is only paler, 110 of 255, and can still be tapped. The dialog's `choose`
    // then refuses with a tip.
    const bLocked = !mgrSandTable.isHaveFighter(fighterId);
    this.nodeLock.active = bLocked;
    this.spriteFighter.node.opacity = bLocked ? 110 : 255;
  }
  onTouchButtonChoose(): void {
    this.fOnClick?.(this.fighterId);
  }
}
