import { cfg } from '@/cfg';
import { Component } from '@/engine/component';
import type { Label } from '@/engine/label';
import { Sprite } from '@/engine/sprite';
import type { Touch } from '@/engine/touch';
import type { OptionRow } from '@/game/options/rows';
import { show } from '@/kit/build';
import { Condition } from '@/world/condition/Condition';
import type { OpeningHours } from '@/world/work/mayWork';
import { takeTime } from '@/world/work/takeTime';
import type { ScleableButton } from '@/zvframework/component/ScleableButton';
import { game } from '@/zvframework/game';
import { isFarther, leadTo } from '@/zvframework/leadTo';
import { opensText } from '@/zvframework/tools/texts';
import { registerTouchHandler } from '@/zvframework/touchHandler';
import type { DialogBase } from '@/zvframework/view/DialogBase';
import type { ViewName } from '@/zvframework/view/view';
import type { JobAgentJobsRow } from '../rows';

export enum JOB_TYPE {
  normal = 1,
  contractor = 2,
  contractor_long_term = 3,
}

interface Notice {
  title: string;
  desc: string;
  pay: string;
  /** Length of a shift, and the pay per hour, in words. */
  hours: string;
  earns: string;
  icon: string;
  /** The agency's share of the pay, in words. */
  share?: string;
  /** Row of `fix_NPC_option_db`: the option for the same job at its workplace. */
  optionId?: number;
  waits?: JobAgentJobsRow['waits'];
  /** Whether the player may start. Asked before the dialog opens; tells the player why not. */
  check?: () => boolean;
  startDialog?: ViewName;
  /** Game hours of a shift, to warn a player who would lose something by it. */
  shift?: number | undefined;
  /** Opening hours of a job that has no option at a workplace. */
  opens?: OpeningHours;
  /** Path point of the workplace, if the job begins there. */
  leadsTo?: string;
  /** View of the phone app, if the job begins there. */
  app?: string;
  context: { angentPersent?: number; fOnJobStart?: () => void };
}

/** Game hours of a crew's shift, and of a day in the long project. */
const [CREW_SHIFT_HOURS, PROJECT_DAY_HOURS] = [6, 10];

const hoursLeft = (to: number): number => to - game.mgrGameTimer.getHour();
/** Whether the job will be closed before the player reaches the workplace. */
const isTooLate = ({ to }: OpeningHours, leadsTo: string | undefined): boolean =>
  hoursLeft(to) < 0 || (leadsTo !== undefined && isFarther(leadsTo, hoursLeft(to)));

/** Returns in words whether the player could begin now, or when. */
function tellWhen({ optionId = 0, opens, leadsTo, waits: [until, says] = ['', ''] }: Notice): string {
  if (!Condition.holds(until, says)) return says;
  const row = cfg.get_fix_NPC_option_db(optionId);
  const hours = opens ?? row?.work;
  if (!hours) return '';
  if (row?.work && game.GameProxy.isWorkOfToday(row)) return '今天干过了，明天再来';
  const hour = game.mgrGameTimer.getHour();
  const last = Math.round(2 * hours.to) / 2;
  const bClosed = hour < hours.from || isTooLate(hours, leadsTo);
  return bClosed ? `${opensText(hours.from, hour)}开工` : `现在就能干，${Math.floor(last)}点${last % 1 ? '半' : ''}前开工`;
}

/**
 * Whether the button does anything now. It also leads to a workplace that opens later today, and to an app, which says itself that it has no work
 * yet.
 */
function leadsOn({ optionId = 0, opens, waits: [until, says] = ['', ''], leadsTo, app }: Notice): boolean {
  if (app) return true;
  const row = cfg.get_fix_NPC_option_db(optionId);
  if (!Condition.holds(until, says)) return false;
  const hours = opens ?? row?.work;
  if (!hours) return true;
  const { GameProxy, mgrGameTimer, mgrOptions } = game;
  if (isTooLate(hours, leadsTo) || (row?.work && (GameProxy.isWorkOfToday(row) || mgrOptions.isOverToday(row)))) return false;
  return leadsTo !== undefined || mgrGameTimer.getHour() >= hours.from;
}

/** Returns the hours between which the player can come and go; or the length of a shift, and whether there is more than one a day. */
function tellHours({ hours, jobId, open }: JobAgentJobsRow, door?: OptionRow): string {
  const [from, until] = open ?? [door?.work?.from, door?.work?.until];
  if (until) return `${from}点到${until}点`;
  const shift = game.mgrOptions.hoursOfShift(door, jobId);
  return !shift ? `一班${hours}小时` : door?.once ? `${shift}小时，一天一回` : `一班${shift}小时，能连着干`;
}

/** A notice on the agency's board. It leads to the job's own start dialog. */
export class ComNoticeJob extends Component {
  labelJob!: Label;
  labelDesc!: Label;
  labelPay!: Label;
  labelHours!: Label;
  labelEarns!: Label;
  labelOpen!: Label;
  labelShare!: Label;
  spriteIcon!: Sprite;
  labelLook!: Label;
  buttonLook!: ScleableButton;
  panel!: DialogBase;
  /** Called when a finger is dragged over the notice, which turns the page. */
  fOnPull: (touch: Touch) => void = () => {};

  fillData(jobId: number, jobType: JOB_TYPE): void {
    const notice = this.read(jobId, jobType);
    this.node.active = notice !== null;
    if (!notice) return;
    this.labelJob.string = notice.title;
    this.labelDesc.string = notice.desc;
    this.labelPay.string = notice.pay;
    this.labelHours.string = notice.hours;
    this.labelEarns.string = notice.earns;
    this.labelOpen.string = tellWhen(notice);
    this.labelOpen.node.active = this.labelOpen.string !== '';
    this.labelShare.string = notice.share ?? '';
    this.labelShare.node.active = this.labelShare.string !== '';
    // Some jobs begin at the board, others at the workplace.
    this.labelLook.string = notice.leadsTo ? '走过去' : '去看看';
    this.spriteIcon.loadSpriteFrameAdaptDouble(notice.icon);
    this.buttonLook.node.active = leadsOn(notice);
    const look = (touch: Touch) => {
      if (!touch.isClick()) {
        this.fOnPull(touch);
        return;
      }
      if (!leadsOn(notice)) {
        game.mgrTip.refuse(tellWhen(notice));
        return;
      }
      if (notice.check && !notice.check()) return;
      const { startDialog, shift = 0, context } = notice;
      if (startDialog) takeTime({ minutes: 60 * shift, price: 0 }, () => game.mgrDirector.openDialog(startDialog, context));
      // The board stays open below the phone, so that the player is back at it after a look at the app.
      if (notice.app) game.mgrDirector.openDialog('vPhoneDialog', { appViewName: notice.app });
      if (!notice.leadsTo) return;
      game.mgrDirector.closeAllViews();
      const { to } = notice.opens ?? cfg.get_fix_NPC_option_db(notice.optionId ?? 0)?.work ?? {};
      leadTo(notice.leadsTo, undefined, undefined, to && hoursLeft(to));
    };
    this.buttonLook.registerOnTouchCallback(look);
    registerTouchHandler(this.node, look);
  }

  /** Marks the job to which the player was led. */
  light(bOn: boolean): void {
    show(this.node.getComponent(Sprite)!, `2d/ui/kit/${bOn ? 'cardOn' : 'card'}`);
  }

  private read(jobId: number, jobType: JOB_TYPE): Notice | null {
    // The board closes when work starts.
    const fOnJobStart = () => this.panel.closeDialog(true);
    if (jobType === JOB_TYPE.normal) {
      const row = cfg.get_job_agent_jobs_db(jobId);
      if (!row) return null;
      const door = cfg.get_fix_NPC_option_db(row.optionId ?? 0);
      const { jobId: trade } = row;
      const needsTest = () => trade !== 0 && game.mgrJob.needsTest(trade);
      const check = () => {
        if (!trade || !needsTest()) return true;
        game.mgrJob.offerTest(trade);
        return false;
      };
      // The agency takes nothing from the first pay in a job.
      const angentPersent = row.jobId && game.mgrJob.isJobUsed(row.jobId) ? row.share : 0;
      const keeps = !row.hour ? '' : angentPersent ? `已扣介绍费${Math.round(100 * angentPersent)}%，不用走过去` : '不收介绍费';
      return {
        ...row,
        desc: `${row.desc}${(needsTest() && row.test) || ''}`,
        hours: tellHours(row, door),
        shift: game.mgrOptions.hoursOfShift(door, row.jobId),
        earns: game.mgrOptions.tellHour(door, row, angentPersent),
        share: row.share && !angentPersent ? `苗姐收介绍费${Math.round(100 * row.share)}%，头一回免` : keeps,
        check,
        context: { fOnJobStart, angentPersent },
      };
    }
    const long = jobType === JOB_TYPE.contractor_long_term;
    return {
      title: long ? '长期工程' : '带队搬砖',
      desc: long ? '三期工程，带队干到封顶。' : `带三个人，把一天的砖搬完。${game.mgrContracter.tellNextShift()}。`,
      pay: '一块砖六块，本钱自己出',
      hours: `一天${long ? PROJECT_DAY_HOURS : CREW_SHIFT_HOURS}小时`,
      opens: long ? game.mgrContracter.longTermHours : game.mgrContracter.shiftHours,
      earns: game.mgrContracter.tellPay(long),
      icon: long ? 'icon/building-construction' : 'icon/white-helmet',
      check: () => (long ? game.mgrContracter.checkCanContracterLongTerm() : game.mgrContracter.checkCanContracterNoCd()),
      startDialog: long ? 'vContractorLongTermStartDialog' : 'vContractorStartDialog',
      context: { fOnJobStart },
    };
  }
}
