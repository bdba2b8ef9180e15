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

/** A shift that is over, beside its money. A work of your own needs no numbers. */
export interface WorkEnd extends Toll {
  /** An `E_JOB_ID`, of a job that has levels or is launched by the agency. */
  jobId?: JobId;
  /** Its kind, for festivals. */
  workId?: WorkKind;
  /** Books the experience. */
  learn?: () => void;
  /** The manager that has kept this shift. */
  keptBy?: ShiftJob;
  /** 元 that he has taken home for it. */
  gold?: number;
}
/** The end of a shift with its pay, as its job tells it. */
export interface DoneWork extends WorkEnd {
  /** 元, before anybody takes or adds a part. */
  earned: number;
  /** The kind of buff that raises this income, beside those that raise every income. */
  incomeBuff?: BuffType;
  /** The item reason of this wage. */
  reason?: ItemReason;
  /** VIPs earn no more by this work. */
  bNoVip?: boolean;
}

/**
 * The end of a shift for which was paid on the spot: what was learned, what it did to the body, which tasks and festivals hear of it. Then its
 * hours can pass, with `mgrShift.passHours`.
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

/** 元 from which on a wage has no parts. */
const WHOLE = 10;

/**
 * The pay of one shift: what is shown is what is paid, and it is paid once, whoever asks for it first. It knows VIPs, buffs, hunger, tasks and
 * festivals. `docs/pieces.md` shows a whole job with it.
 * @piece work
 */
export class Wage {
  /** 元 that the agency keeps. */
  readonly share: number;
  private factor = 1;
  /** The pay with buffs, as they were when the bill was made: they may end while it is open. */
  private raised: number;
  private paid = false;

  constructor(private readonly work: DoneWork) {
    this.share = work.jobId ? Math.floor(exact(work.earned * game.mgrJob.getJobAgentPersent(work.jobId))) : 0;
    this.raised = this.raise();
  }

  /** For a video. */
  double(): void {
    if (this.paid) return;
    this.factor = 2;
    this.raised = this.raise();
  }
  /** Before good days and a doubling add to it. */
  private get plain(): number {
    return this.work.earned - this.share;
  }
  private raise(): number {
    return game.mgrBuff.getSalaryAfaterBuff(this.work.incomeBuff ?? E_BUFF_TYPE.INCOME_ALL, this.factor * this.plain);
  }
  /** Whole from ten on, so that a purse that shows whole 元 rises by what he was told. */
  get amount(): number {
    const pay = this.work.bNoVip ? this.raised : game.mgrGameVip.calcValue('INCOME', this.raised);
    return pay >= WHOLE ? Math.round(pay) : roundMoney(pay);
  }
  /** The last words of its bill. */
  tellHour(more: string): string {
    return tellHour(this.amount, this.work.hours, more);
  }
  /** What they add. */
  get bonus(): number {
    return roundMoney(this.amount - this.plain);
  }

  /** What comes of it when it ends now, for who wants to leave. */
  tell(): string {
    return `到手${formatMoney(this.amount)}块，${tellToll(this.work)}`;
  }

  /** Pays, ends the job and saves. The hours pass afterwards, with `passHours`: they may end the day, and with it every open view. */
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
