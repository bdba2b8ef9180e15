import type { ItemReason } from '@/cfgIds';
import { tellDeed } from '@/world/deeds';
import { Const, type JobId } from '@/zvframework/Const';
import { type BuffType, E_BUFF_TYPE } from '@/zvframework/E_BUFF_TYPE';
import { game } from '@/zvframework/game';
import { exact } from '@/zvframework/tools/data';
import { formatMoney, roundMoney } from '@/zvframework/tools/texts';
import type { WorkKind } from './kinds';
import type { ShiftJob } from './mgrShift';
import { tellFestivals } from './tellFestivals';
import { tellHour } from './tellHour';
import { type Toll, tellToll, tire } from './toll';

/** How a shift ended, without its pay. A new job needs neither `jobId` nor `workId`. */
export interface WorkEnd extends Toll {
  /** An `E_JOB_ID`; only for jobs that have levels or are offered by the agency. */
  jobId?: JobId;
  /** The kind of job, by which festivals reward it. */
  workId?: WorkKind;
  /** Adds the experience that the player gained in the shift. */
  learn?: () => void;
  /** The manager under whose name `mgrShift` stores this shift. */
  keptBy?: ShiftJob;
  /** 元 that the shift has paid. */
  gold?: number;
}
/** How a shift ended, with its pay. The job fills this in. */
export interface DoneWork extends WorkEnd {
  /** 元 before the agency takes its part and bonuses are added. */
  earned: number;
  /** The kind of buff that raises this income, beside those that raise every income. */
  incomeBuff?: BuffType;
  /** The item reason of this wage. */
  reason?: ItemReason;
  /** Whether VIPs earn no more than others by this job. */
  bNoVip?: boolean;
}

/**
 * Ends a shift that was paid on the spot: books experience, effort, tasks and festivals. Call `mgrShift.passHours` afterwards, to let the hours of
 * the shift pass.
 * @piece work
 */
export function endWork({ jobId, workId, learn = () => {}, keptBy, gold, ...toll }: WorkEnd): void {
  const { hours } = toll;
  if (keptBy) game.mgrShift.close(keptBy);
  game.mgrShift.owe(3600 * hours);
  learn();
  const { mgrJob } = game;
  if (jobId) mgrJob.finishedJob(jobId, gold, hours);
  else mgrJob.finishedWork();
  tire(toll);
  tellDeed('MSG_WORKING_ACCUMULATED_TIME', 3600 * hours);
  tellFestivals({ workId, bWell: true });
}

/** 元 from which a wage is rounded to whole 元. */
const WHOLE = 10;

/**
 * The pay of one shift: exactly what the bill shows, and paid only once. It includes VIPs, buffs, hunger, tasks and festivals. `docs/pieces.md` shows
 * a whole job with it.
 * @piece work
 */
export class Wage {
  /** 元 that the agency keeps. */
  readonly share: number;
  private factor = 1;
  /** The pay with the buffs that were active when the bill was made, because a buff may end while the bill is open. */
  private raised: number;
  private paid = false;

  constructor(private readonly work: DoneWork) {
    this.share = work.jobId ? Math.floor(exact(work.earned * game.mgrJob.getJobAgentPersent(work.jobId))) : 0;
    this.raised = this.raise();
  }

  /** Doubles the pay, for a video. */
  double(): void {
    if (this.paid) return;
    this.factor = 2;
    this.raised = this.raise();
  }
  /** 元 after the agency's part and before any bonus. */
  private get plain(): number {
    return this.work.earned - this.share;
  }
  private raise(): number {
    return game.mgrBuff.getSalaryAfaterBuff(this.work.incomeBuff ?? E_BUFF_TYPE.INCOME_ALL, this.factor * this.plain);
  }
  /** The pay in 元. From 10 元 on it is rounded to whole 元: the purse shows whole 元, and has to rise by the same number. */
  get amount(): number {
    const pay = this.work.bNoVip ? this.raised : game.mgrGameVip.calcValue('INCOME', this.raised);
    return pay >= WHOLE ? Math.round(pay) : roundMoney(pay);
  }
  /** Returns the last line of the bill: the pay per hour, and `more`. */
  tellHour(more: string): string {
    return tellHour(this.amount, this.work.hours, more);
  }
  /** 元 that bonuses add to the plain pay. */
  get bonus(): number {
    return roundMoney(this.amount - this.plain);
  }

  /** Returns the pay and the effort if the shift ends now, for a player who wants to leave. */
  tell(): string {
    return `到手${formatMoney(this.amount)}块，${tellToll(this.work)}`;
  }

  /** Pays the wage, ends the shift and saves. Call `passHours` afterwards: passing hours may end the day, which closes every open view. */
  pay(): void {
    if (this.paid) return;
    const { reason = '', bNoVip } = this.work;
    const { amount, raised } = this;
    this.paid = true;
    if (amount > 0) {
      if (!bNoVip) game.mgrGameVip.settlement('INCOME', raised);
      game.mgrBag.addItemAmount(Const.ITEM_ID_GOLD, amount, reason);
    }
    endWork({ ...this.work, gold: amount });
  }

  passHours(): void {
    game.mgrShift.passHours();
  }
}
