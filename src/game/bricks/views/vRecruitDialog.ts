import { cfg } from '@/cfg';
import type { Touch } from '@/engine/touch';
import { picture } from '@/kit/build';
import { color } from '@/kit/style';
import { Condition } from '@/world/condition/Condition';
import { E_JOB_ID } from '@/zvframework/Const';
import { game } from '@/zvframework/game';
import { registerTouchHandler } from '@/zvframework/touchHandler';
import { dialog } from '@/zvframework/view/view';
import { ComNoticeJob, JOB_TYPE } from '../board/ComNoticeJob';
import type prefab from './vRecruitDialog.prefab';

interface NoticeInfo {
  /** Id in `job_agent_jobs_db`; 0 for a contractor's notice. */
  jobId: number;
  jobType: JOB_TYPE;
}

const ON_A_PAGE = 4;
const DOT = 22;
/** Design units that a finger has to move sideways to turn the page. */
const SWIPE = 60;
/** Days for which a new player is guided to the brick notice. */
const NEWCOMER_DAYS = 7;

/** Whether this notice offers the job to which a player who needs money is led. */
function isBest({ jobId, jobType }: NoticeInfo): boolean {
  const { mgrOptions } = game;
  if (mgrOptions.isBestToLead()) return jobType === JOB_TYPE.contractor;
  const optionId = cfg.get_job_agent_jobs_db(jobId)?.optionId;
  return optionId !== undefined && mgrOptions.countsPay() && mgrOptions.wayToWork('wellPaidWork')?.row?.id === optionId;
}

/** The agency's board: today's open jobs. */
export class vRecruitDialog extends dialog<typeof prefab>() {
  private noticeInfos: NoticeInfo[] = [];
  private curPageIndex = 0;
  /** The notice to which the player is led. It may hang on any page. */
  private led: NoticeInfo | undefined;

  override onResourceLoaded(): void {
    this.noticeInfos = this.listNotices();
    registerTouchHandler(this.nodeResource, (touch) => this.pull(touch));
    this.led = this.noticeInfos.find(isBest);
    if (this.led) this.curPageIndex = Math.floor(this.noticeInfos.indexOf(this.led) / ON_A_PAGE);
    for (let page = 0; page * ON_A_PAGE < this.noticeInfos.length; page++) this.addDot(page);
    this.showPage();
  }
  override onOpenDialogCompleted(): void {
    this.bFullScreen = true;
  }

  private listNotices(): NoticeInfo[] {
    const rows = Object.values(cfg.get_job_agent_jobs_db_map()).filter(game.mgrOptions.isPosted);
    const notices: NoticeInfo[] = rows.map(({ id }) => ({ jobId: id, jobType: JOB_TYPE.normal }));
    if (game.mgrCataclysm.isTownClosed()) return notices;
    if (game.mgrContracter.isShowJob()) notices.push({ jobId: 0, jobType: JOB_TYPE.contractor });
    if (game.mgrContracter.isShowLongTermJob()) notices.push({ jobId: 0, jobType: JOB_TYPE.contractor_long_term });
    return notices;
  }

  // ——— pages

  private addDot(page: number): void {
    const x = (page - (Math.ceil(this.noticeInfos.length / ON_A_PAGE) - 1) / 2) * DOT;
    for (const [root, tint] of [
      [this.nodePagePointsBg, color.line],
      [this.nodePagePoints, color.plate],
    ] as const) {
      const dot = picture('2d/ui/kit/fill', { width: 13, height: 13 }, 'sliced');
      dot.color = tint;
      root.addChild(dot).x = x;
    }
  }
  private showPage(): void {
    const several = this.noticeInfos.length > ON_A_PAGE;
    this.nodePagePointsBg.active = several;
    this.nodePagePoints.active = several;
    for (const [page, dot] of this.nodePagePoints.children.entries()) dot.active = page === this.curPageIndex;
    this.buttonRight.node.active = ON_A_PAGE * (this.curPageIndex + 1) < this.noticeInfos.length;
    this.buttonLeft.node.active = this.curPageIndex !== 0;
    this.showNotices();
  }
  private showNotices(): void {
    const slots = [this.nodeJob1, this.nodeJob2, this.nodeJob3, this.nodeJob4];
    // 苗姐 is drawn only where no notices hang.
    this.nodeMiao.active = this.noticeInfos.length - ON_A_PAGE * this.curPageIndex <= 2;
    for (const [i, slot] of slots.entries()) {
      const info = this.noticeInfos[ON_A_PAGE * this.curPageIndex + i];
      const notice = slot.getComponent(ComNoticeJob)!;
      notice.panel = this;
      notice.fOnPull = (touch) => this.pull(touch);
      const row = info?.jobType === JOB_TYPE.normal ? cfg.get_job_agent_jobs_db(info.jobId) : undefined;
      // A notice whose condition doesn't hold now leaves its place empty.
      slot.active = info !== undefined && Condition.holds(row?.condition, `job_agent_jobs_db ${row?.id}`);
      if (!slot.active) continue;
      notice.fillData(info!.jobId, info!.jobType);
      notice.light(info === this.led);
      // Only a player who has never carried bricks is guided to them.
      const bNew = game.mgrGameTimer.getCurDayIndex() <= NEWCOMER_DAYS;
      if (bNew && row?.jobId === E_JOB_ID.moveBrick && !game.mgrJob.isJobUsed(row.jobId))
        game.mgrGuide.registerGuideNode('vRecruitDialog.nodeMoveBrick', slot);
    }
  }
  onTouchButtonLeft(): void {
    this.turn(-1);
  }
  onTouchButtonRight(): void {
    this.turn(1);
  }
  private pull(touch: Touch): void {
    const way = touch.getLocation().x - touch.getStartLocation().x;
    if (!(touch.bEnded || touch.bCancled) || Math.abs(way) < SWIPE) return;
    const button = way < 0 ? this.buttonRight : this.buttonLeft;
    if (button.node.active) this.turn(way < 0 ? 1 : -1);
  }
  private turn(pages: 1 | -1): void {
    this.curPageIndex += pages;
    this.showPage();
  }
}
