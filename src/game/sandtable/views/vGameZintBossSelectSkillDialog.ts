import { cfg } from '@/cfg';
import { AD_EVENT_DB_ID } from '@/cfgIds';
import { game } from '@/zvframework/game';
import { MsgHandler } from '@/zvframework/MsgHandler';
import { dialog } from '@/zvframework/view/view';
import type prefab from './vGameZintBossSelectSkillDialog.prefab';

interface Context {
  bossStageId: number;
  /** Skill that the boss gets now. */
  bossSkill: number;
  /** Which of the four moments this is, from 1. */
  level: number;
  /** Skills from which the player may choose. */
  skillPool: number[];
  /** Called once, with the skills that the player has taken. */
  fOnClose(ids: number[]): void;
}
const SECOND = AD_EVENT_DB_ID.kvideo_sand_table_boss_skill;

/** Opens when a boss gets stronger. The player takes one skill, and a second one for a video. */
export class vGameZintBossSelectSkillDialog extends dialog<typeof prefab, Context>() {
  private readonly taken: number[] = [];
  /** Skill for which a video is running; 0 for none. */
  private wanted = 0;

  override onResourceLoaded(): void {
    const { bossStageId, bossSkill, level } = this.context;
    this.spriteBoss.loadSpriteFrameAdaptDouble(cfg.get_boss_db(bossStageId)?.image ?? '');
    this.labelBossLevel.string = `${level + 1}级`;
    this.skillOfBoss.fillBySkillId(bossSkill, 'geted', () => {});
    this.refresh();
    MsgHandler.registerListeners(this, {
      MSG_AD_EVENT_SUCCESSD: ({ adEventId }) => {
        if (adEventId === SECOND && this.wanted) this.take(this.wanted);
      },
    });
  }
  private refresh(): void {
    const { skillPool = [] } = this.context;
    const bFree = this.taken.length === 0;
    const bFilm = this.taken.length === 1 && game.mgrAd.preCheckAdNoCd(SECOND);
    for (const [i, card] of [this.skill1, this.skill2, this.skill3].entries()) {
      const id = skillPool[i];
      const bTaken = id !== undefined && this.taken.includes(id);
      card.node.active = id !== undefined && (bFree || bFilm || bTaken);
      if (id !== undefined) card.fillBySkillId(id, bTaken ? 'geted' : bFree ? 'canGet' : 'adGet', (skillId, state) => this.choose(skillId, state));
    }
    this.buttonGoOn.node.active = !bFree || skillPool.length === 0;
  }
  private choose(skillId: number, state: string): void {
    if (state === 'canGet') this.take(skillId);
    if (state !== 'adGet') return;
    this.wanted = skillId;
    game.mgrAd.triggerAdEvent(SECOND, {}, true);
  }
  private take(skillId: number): void {
    this.wanted = 0;
    if (this.taken.includes(skillId)) return;
    this.taken.push(skillId);
    this.refresh();
  }
  /** The fight goes on however the dialog is closed, with the skills chosen so far. */
  protected override onDestroy(): void {
    const { bossSkill, fOnClose } = this.context;
    for (const id of [bossSkill, ...this.taken]) game.mgrBossZint.triggerSkillMain(id);
    fOnClose?.(this.taken);
    super.onDestroy();
  }
  onTouchButtonGoOn(): void {
    this.closeDialog(true);
  }
}
