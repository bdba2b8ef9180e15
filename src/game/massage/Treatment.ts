import { cfg } from '@/cfg';
import { clamp } from '@/zvframework/tools/data';
import type { MASSAGE_SERVICE } from './mgrMassage';
import type { MassageSkillRow } from './rows';
import type { vMassageDialog } from './views/vMassageDialog';

/** What is done to a back, for as long as it takes, and how it feels meanwhile: both from 0 to 100. */
export abstract class Treatment {
  abstract readonly service: MASSAGE_SERVICE;
  satisfy = 0;
  hurt = 0;
  protected leftTime = 0;

  constructor(protected readonly visit: vMassageDialog) {}

  /** How well whoever was chosen does it. */
  get skill(): MassageSkillRow {
    const { skillIds } = cfg.get_massage_therapist_db(this.visit.curSelectTherapistId)!;
    return skillIds.map((id) => cfg.get_massage_skill_db(id)!).find(({ item }) => item === this.service)!;
  }

  protected beginAnew(): void {
    this.satisfy = 0;
    this.hurt = 0;
    this.leftTime = this.skill.consumeTime;
    this.visit.showTime(this.leftTime);
  }
  protected passTime(dt: number): void {
    this.leftTime = Math.max(0, this.leftTime - dt);
    this.visit.showTime(this.leftTime);
  }
  protected feel(satisfy: number, hurt: number): void {
    this.satisfy = clamp(this.satisfy + satisfy, 0, 100);
    this.hurt = clamp(this.hurt + hurt, 0, 100);
  }
}
