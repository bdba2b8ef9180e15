/*
 * Decides whenever the coach is in sight whether he is visible, and keeps his title and passing
 * words up to date. Clicking the title starts the talk with him.
 */
import { NPCBase } from '@/world/actors/NPCBase';
import { PassingWords } from '@/world/actors/PassingWords';
import { Condition } from '@/world/condition/Condition';
import { game } from '@/zvframework/game';
import { speakWithCoach } from '../coachTalk';

/** The driving coach 严教练 beside his car. */
export class NPCDrivingCoach extends NPCBase {
  private readonly words = new PassingWords(this);

  override createAITree(): void {}

  override updateInSight(): void {
    if (!this.isResLoaded()) return;
    // During a performance the usual conditions are skipped: a coach without a part is hidden, and
    // one with a part keeps his opacity.
    if (game.mgrPerform.isPerforming()) {
      if (!game.mgrPerform.isPerforming(this.name)) this.opacity = 0;
      return;
    }
    const row = game.mgrGame.getNpcFeedbackConfig(this.interactiveName);
    this.opacity = game.mgrGame.isOpen(this.interactiveName) && Condition.holds(row?.Condition, this.interactiveName) ? 255 : 0;
    this.showSpecialInteractiveTitle({ label: '教练', onClick: speakWithCoach });
    this.words.updateDialogue();
  }
}
NPCBase.registerNpcLogicEntity('NPCDrivingCoach', NPCDrivingCoach);
