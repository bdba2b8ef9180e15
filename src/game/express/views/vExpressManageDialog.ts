/*
 * Runs the station's management window. On loading it builds the equipment cards, the street cards
 * and the staff lists, then shows the requested page. Purchases, signings and staff changes go to
 * game.mgrExpress, and the affected part of the window is then filled again from there, so the
 * window keeps little state beyond the chosen page and street. The lists of equipment marks
 * already seen belong to the game dialog passed as panel. Video rewards come back later as a
 * message, except for recruiting, which uses callbacks.
 */
import { cfg } from '@/cfg';
import { AD_EVENT_DB_ID } from '@/cfgIds';
import type { Touch } from '@/engine/touch';
import { show } from '@/kit/build';
import { game } from '@/zvframework/game';
import { MsgHandler } from '@/zvframework/MsgHandler';
import type { VideoSeen } from '@/zvframework/messages';
import { Timer } from '@/zvframework/Timer';
import { formatHeld, formatNumToStr } from '@/zvframework/tools/texts';
import type { ViewName } from '@/zvframework/view/view';
import { dialog } from '@/zvframework/view/view';
import { ExpressStaffSkillType } from '../kinds';
import { newsMark } from './newsMark';
import type { vExpressGameDialog } from './vExpressGameDialog';
import type prefab from './vExpressManageDialog.prefab';
import type { vExpressManageMachine } from './vExpressManageMachine';
import type { vExpressManageShelves } from './vExpressManageShelves';
import type { vExpressManageStaffHire } from './vExpressManageStaffHire';
import type { StaffItemContext, vExpressManageStaffItem } from './vExpressManageStaffItem';

const EARLY = AD_EVENT_DB_ID.kvideo_express_area;
const FINISH = AD_EVENT_DB_ID.kvideo_express_staff_finish_train;
const NOTICE = AD_EVENT_DB_ID.kvideo_free_recruit;
/**
 * The order must match the tabs in the prefab, since a tab's index is looked up here and
 * refreshRedP sets its marks by the same index.
 */
const PAGES = ['device', 'area', 'staff'] as const;
type Page = (typeof PAGES)[number];
const AREAS = [1, 2, 3, 4] as const;
/**
 * Positions of the tabs in tabsStaff; doSelectStaff compares them with the chosen index.
 */
const [LIST, HIRE] = [0, 1];

/** The management of the station: buys equipment, opens streets, and hires staff. */
export class vExpressManageDialog extends dialog<typeof prefab, { panel: vExpressGameDialog; page?: Page | undefined }>() {
  /**
   * The street whose details are shown and which the sign and video buttons act on.
   */
  _curAreaId: (typeof AREAS)[number] = 1;
  private readonly _itemShelves: vExpressManageShelves[] = [];
  private readonly _itemMachines: vExpressManageMachine[] = [];

  /**
   * The cards, streets and lists must be built before the callbacks, the first page and the marks
   * are set, because those steps read them.
   */
  override onResourceLoaded(): void {
    for (const { id } of Object.values(cfg.get_express_goods_shelves_db_map())) this.addShelves(id);
    for (const { id } of Object.values(cfg.get_express_machine_db_map())) this.addMachine(id);
    this.initArea();
    this.buildUiStaff();
    this.tabsPage.fOnChosen = (index) => this.doSelect(PAGES[index]!);
    this.tabsStaff.fOnChosen = (index) => this.doSelectStaff(index);
    // A station without employees opens on the applicants. The page is then shown by the explicit
    // call on the next line.
    this.tabsStaff.choose(game.mgrExpress.getAllStaffInfos().length > 0 ? LIST : HIRE, true);
    this.doSelectStaff(this.tabsStaff.chosen);
    const { page = 'device' } = this.context;
    // A request for the locked staff page is turned into the equipment page here, so that doSelect
    // does not greet the player with its tip.
    this.doSelect(page === 'staff' && !game.mgrExpress.isUnlockStaff() ? 'device' : page);
    this.updateGold();
    this.refreshRedP();
    // Ten times a second, so money changed elsewhere and running trainings show without a message.
    Timer.callLoop(0.1, () => this.updateLoop(), this);
    MsgHandler.registerListeners(this, { MSG_EXPERSS_REFRESH_RED_P: this.refreshRedP, MSG_AD_EVENT_SUCCESSD: this.onMsgAdvSuc });
  }

  /**
   * The page on show. It keeps its old value when doSelect refuses the staff page.
   */
  private page: Page = 'device';
  doSelect(page: Page): void {
    if (page === 'staff' && !game.mgrExpress.isUnlockStaff()) game.mgrTip.showMsgTip('需要在网吧学习并拿到管理证');
    else this.page = page;
    // After a refusal the tab the player touched jumps back to the page still shown. This method
    // is itself the tabs' callback, so the choice made here must not report back, or the two would
    // call each other without end.
    this.tabsPage.choose(PAGES.indexOf(this.page), true);
    this.nodeDevice.active = this.page === 'device';
    this.nodeArea.active = this.page === 'area';
    this.nodeStaff.active = this.page === 'staff';
  }
  /** Refreshes the money, and the time left of trainings, which run in real time. */
  private updateLoop(): void {
    this.updateGold();
    // Only cells now in use are touched; employees scrolled out of view get their time when their
    // cell is filled.
    for (const { item } of this.nodeStaffManageList.getActiveCellsByFilter(() => true)) (item as vExpressManageStaffItem).refreshTime();
  }
  private updateGold(): void {
    this.labelMoney.string = formatHeld(game.mgrExpress.getCurGoldNum());
  }
  /**
   * Sets the marks on cards, streets and tabs from what the panel and the manager report now. It
   * runs after each action that may change them, and on the matching message.
   */
  refreshRedP(): void {
    const { panel } = this.context;
    const [shelves, machines, areas] = [panel.getShowShelvesRedP(), panel.getShowMachineRedP(), panel.getShowAreaRedP()];
    // The cards get the panel's own array of ids, the same one that buy adds to.
    for (const item of this._itemShelves) item.refreshRedP(panel.redPShelvesArr);
    for (const item of this._itemMachines) item.refreshRedP(panel.redPMachineArr);
    for (const id of AREAS) newsMark(this[`nodeArea${id}`], areas.includes(id) ? 1 : 0);
    const { mgrExpress } = game;
    // Counts employees ready for training, plus one if the manager has other staff news: two
    // trainable and news give 3. While staff is locked the count is 0.
    const staff = mgrExpress.isUnlockStaff() ? mgrExpress.getCanTrainStaffNum() + Number(mgrExpress.isShowStaffRedP()) : 0;
    // The tab for equipment adds up shelves and machines, so two shelves and one machine show as
    // 3.
    for (const [i, count] of [shelves.length + machines.length, areas.length, staff].entries()) newsMark(this.tabsPage.tab(i), count);
  }

  // ——— things

  private addShelves(id: number): void {
    // The card hands back its id on a touch, and buy receives the upgrade as a function, so
    // shelves and machines share one path.
    const buy = (wanted: number) => this.buy(() => game.mgrExpress.upgradeShelves(wanted, true), this.context.panel.redPShelvesArr, wanted);
    const item = game.mgrDirector.createView('vExpressManageShelves', { fOnClick: buy }) as vExpressManageShelves;
    item.setContentSize(136, 150);
    this.nodeShelvesLayout.addChild(item);
    item.fillData(id);
    this._itemShelves.push(item);
  }
  private addMachine(id: number): void {
    const buy = (wanted: number) => this.buy(() => game.mgrExpress.upgradeMachine(wanted, true), this.context.panel.redPMachineArr, wanted);
    const item = game.mgrDirector.createView('vExpressManageMachine', { fOnClick: buy }) as vExpressManageMachine;
    item.setContentSize(136, 150);
    this.nodeMachineLayout.addChild(item);
    item.fillData(id);
    this._itemMachines.push(item);
  }
  /**
   * Shared by shelves and machines. The upgrade function returns whether the purchase went
   * through.
   */
  private buy(upgrade: () => boolean, seen: number[], id: number): void {
    // The id counts as seen even if the purchase then fails, and the check keeps it from being
    // listed twice.
    if (!seen.includes(id)) seen.push(id);
    if (upgrade()) {
      this.keeper.say('这个好。里头的包裹都坐直了。', 'happy');
      // All cards of both kinds are refreshed, since one purchase can change what the others show,
      // such as what is owned or affordable.
      for (const item of [...this._itemShelves, ...this._itemMachines]) item.refresh();
      this.updateGold();
    }
    this.refreshRedP();
  }

  // ——— streets

  private initArea(): void {
    // Each street id needs a row in the area table; a missing one throws here while the window
    // loads.
    for (const id of AREAS) {
      const { name, spr, desc } = cfg.get_express_area_db(id)!;
      this[`labelArea${id}`].string = name;
      this[`labelAreaDesc${id}`].string = desc;
      this[`spriteAreaIcon${id}`].loadSpriteFrameAdaptDouble(spr);
      this[`spriteArea${id}`].type = 'sliced';
      this[`buttonArea${id}`].registerOnTouchCallback((touch) => this.onClickAreaItem(touch, id));
    }
    this.refreshAreaInfo();
    this.refreshAreasSelect();
  }
  onClickAreaItem(touch: Touch, id: (typeof AREAS)[number]): void {
    // Drags and touches during the closing animation are ignored.
    if (this.bClosing || !touch.isClick()) return;
    // The panel hears of every click, even on the street already selected, so this and the marks
    // come before the early return.
    this.context.panel.tryClickAreaItem(id);
    this.refreshRedP();
    if (id === this._curAreaId) return;
    this._curAreaId = id;
    this.refreshAreaInfo();
    this.refreshAreasSelect();
  }
  /**
   * Sets background, lock and flag of the street cards; the details beside them belong to
   * refreshAreaInfo.
   */
  refreshAreasSelect(): void {
    for (const id of AREAS) {
      show(this[`spriteArea${id}`], `2d/ui/kit/${id === this._curAreaId ? 'cardOn' : 'card'}`);
      this[`nodeAreaLock${id}`].active = !game.mgrExpress.isUnlockedArea(id);
      this[`nodeAreaFlag${id}`].active = game.mgrExpress.getAreaSignedArr().includes(id);
    }
  }
  refreshAreaInfo(): void {
    const { mgrExpress } = game;
    const { name, desc, baseIncome, unlockLv, costUnlock } = cfg.get_express_area_db(this._curAreaId)!;
    // The extra income in percent. Rounding is needed because 1.15 - 1 is slightly below 0.15 in
    // floating point; the result is 15, not 14.99.
    const more = Math.round(100 * (baseIncome - 1));
    const signed = mgrExpress.getAreaSignedArr().includes(this._curAreaId);
    const open = mgrExpress.isUnlockedArea(this._curAreaId);
    this.labelAreaName.string = name;
    this.labelAreaDesc.string = desc;
    this.labelAreaAdd.string = `${more}%`;
    this.nodeAreaAdd.active = more > 0;
    // The description takes the place of the extra income: a street shows one or the other.
    this.labelAreaDesc.node.active = more <= 0;
    this.spriteAreaUnLockNeed.loadSpriteFrameAdaptDouble(cfg.get_express_title_db(unlockLv)!.icon);
    this.labelAreaCost.string = formatNumToStr(costUnlock);
    this.nodeAreaLock.active = !open;
    this.nodeAreaUnlocked.active = signed;
    // An open street shows its price until it is signed. A closed one shows the title it needs,
    // and perhaps the video offer below.
    this.nodeAreaCost.active = open && !signed;
    // The offer needs a closed street that may be opened early and a video that passes the advert
    // manager's check.
    this.nodeAreaAd.active = !open && mgrExpress.canEarlyUnlockArea(this._curAreaId) && game.mgrAd.preCheckAdNoCd(EARLY);
    if (this.nodeAreaAd.active) game.mgrSdk.statisVideoPointEvent(EARLY, 1);
  }
  onTouchButtonAreaUnlock(): void {
    // A signing that does not succeed changes nothing, so nothing is refreshed.
    if (!game.mgrExpress.signArea(this._curAreaId, true)) return;
    this.refreshAreaInfo();
    this.refreshAreasSelect();
    this.refreshRedP();
  }
  onTouchButtonAreaUnlockAd(): void {
    // This only starts the video. The street id travels along as user data and comes back in
    // onMsgAdvSuc, where the street is opened.
    game.mgrAd.triggerAdEvent(EARLY, { areaId: this._curAreaId }, true);
  }

  // ——— staff

  private buildUiStaff(): void {
    // Makes a callback that opens the given dialog for an employee. When that dialog closes, the
    // lists are filled again, unless this window has gone in the meantime.
    const opens =
      (view: ViewName, more: (staffId: number) => object = () => ({})) =>
      (staffId: number) =>
        void game.mgrDirector.openDialog(view, { staffId, ...more(staffId), fOnDialogClose: () => this.isValid && this.fillStaff() });
    const callbacks: StaffItemContext = {
      fOnClickSkill1: this.onClickStaffSkill1,
      fOnClickSkill2: this.onClickStaffSkill2,
      fOnClickTrain: opens('vExpressStaffTrainDialog'),
      fOnClickAddWages: opens('vExpressStaffChangeWagesDialog'),
      fOnClickJob: opens('vExpressStaffChangeJobDialog'),
      fOnClickFire: (id) => this.onClickStaffFire(id),
      fOnClickAd: (staffId) => game.mgrAd.triggerAdEvent(FINISH, { staffId }, true),
    };
    // The lists are told how to fill a cell before fillStaff hands them their ids.
    this.nodeStaffManageList.setCells('vExpressManageStaffItem', (item: vExpressManageStaffItem, id: number) => item.fillData(id, callbacks));
    this.nodeStaffHireList.setCells('vExpressManageStaffHire', (item: vExpressManageStaffHire, id: number) =>
      item.fillData(id, (staffId) => this.onClickStaffHire(staffId)),
    );
    this.fillStaff();
  }
  /**
   * Rebuilds both lists from the manager. It must run after each hiring, firing or change to an
   * employee, as the lists hold only ids copied at that moment.
   */
  private fillStaff(): void {
    const staff = game.mgrExpress.getAllStaffInfos().map(({ id }) => id);
    // Applicants are the roles that are neither super nor already employed, so nobody stands in
    // both lists.
    const free = Object.values(cfg.get_express_staff_role_db_map()).filter(({ id, bSuper }) => !bSuper && !staff.includes(id));
    this.nodeStaffManageList.setDatas(staff);
    this.nodeStaffHireList.setDatas(free.map(({ id }) => id));
    this.labelStaffHire.string = `${staff.length}/${game.mgrExpress.config.staffMaxCount} 人`;
    // Either list may just have become empty or gained its first entry, so the choice between list
    // and empty page is made again.
    this.doSelectStaff(this.tabsStaff.chosen);
    this.refreshRedP();
  }
  private doSelectStaff(index: number): void {
    // The index picks the list to examine. Both lists must have their data by now, because
    // emptiness is read from it.
    const nobody = { [LIST]: this.nodeStaffManageList.datas, [HIRE]: this.nodeStaffHireList.datas }[index]!.length === 0;
    this.nodeStaffManageList.active = index === LIST && !nobody;
    this.nodeStaffHireList.active = index === HIRE && !nobody;
    this.emptyPage.node.active = nobody;
    if (nobody) this.emptyPage.say(index === LIST ? '站里就你一个。招个人，你就能喝口水了。' : '能请的都请来了，一个也没剩下。', 'talk');
  }
  /** Shows the other list, because this one is empty: applicants in place of employees, or the reverse. */
  onTouchButtonFill(): void {
    // The choice reports to fOnChosen, which runs doSelectStaff and swaps the lists.
    this.tabsStaff.choose(this.tabsStaff.chosen === LIST ? HIRE : LIST);
  }
  /** Hires an applicant for money. If a video is offered as well, the player may choose between money and video. */
  private onClickStaffHire(staffId: number): void {
    // Without a video to offer there is nothing to choose, and the hiring for money goes ahead at
    // once.
    if (!game.mgrAd.preCheckCanTriggerAdEvent(NOTICE)) {
      this.hire(staffId, false);
      return;
    }
    // Asks with the free flag set, as for a hiring by video. The paid choice is checked again in
    // hire with the flag off.
    if (!game.mgrExpress.canHireStaff(staffId, true, true)) return;
    const { hireCost } = cfg.get_express_staff_role_db(staffId)!;
    game.mgrDirector.openDialog('vAdRecruitDialog', {
      content: `贴张启事，请${cfg.get_express_npc_db(staffId)!.name}来站里干活。入职费${hireCost}块。`,
      btntext1: '算了',
      btntext2: `付${hireCost}块`,
      callback2: () => this.hire(staffId, false),
      callbackAd: () => this.hire(staffId, true),
    });
  }
  private hire(staffId: number, bFree: boolean): void {
    // Checked again at this point, because the player may have taken a while to choose or to watch
    // the video.
    if (!game.mgrExpress.canHireStaff(staffId, true, bFree)) return;
    game.mgrExpress.doHireStaff(staffId, bFree);
    // The hiring itself is done by now; only the display is skipped if the window was closed
    // meanwhile.
    if (!this.isValid) return;
    this.keeper.say('派个活吧，别让人站着。', 'happy');
    this.fillStaff();
    // The lists are filled first, so the new employee is already there when the view moves to
    // them.
    this.tabsStaff.choose(LIST);
  }
  private onClickStaffFire(staffId: number): void {
    const { name } = cfg.get_express_npc_db(staffId)!;
    const fire = () => {
      game.mgrExpress.fireStaff(staffId);
      if (this.isValid) this.fillStaff();
    };
    // Nothing happens until the player confirms; the dismissal is passed along as a function.
    game.mgrTip.alertLoss('辞退', `真的让${name}走？`, '再想想', '辞退', fire);
  }
  /**
   * Arrow fields keep their this, so they can be handed to the cells as plain callbacks.
   */
  readonly onClickStaffSkill1 = (staffId: number): void => this.onClickStaffSkill(staffId, 1);
  readonly onClickStaffSkill2 = (staffId: number): void => this.onClickStaffSkill(staffId, 2);
  private onClickStaffSkill(staffId: number, skillIdx: 1 | 2): void {
    const { mgrExpress } = game;
    // The employee must still be on the staff, as a missing record would throw below.
    const info = mgrExpress.getStaffInfo(staffId)!;
    const [open, skill] =
      skillIdx === 1 ? [mgrExpress.isUnlockStaffSkill1(staffId), info.skill1Id] : [mgrExpress.isUnlockStaffSkill2(staffId), info.skill2Id];
    if (!open) game.mgrTip.showMsgTip('尚未解锁技能槽');
    const fOnDialogClose = () => this.isValid && this.fillStaff();
    const skillType = skillIdx === 1 ? ExpressStaffSkillType.skill1 : ExpressStaffSkillType.skill2;
    // A filled slot opens the details of its skill, and the lists are filled again when they
    // close. An empty slot opens the preview of skills of its type.
    if (skill) game.mgrDirector.openDialog('vExpressStaffSkillDetailDialog', { staffId, skillIdx, fOnDialogClose });
    else game.mgrDirector.openDialog('vExpressStaffSkillPreviewDialog', { staffId, skillType });
  }

  // ——— videos

  private onMsgAdvSuc({ adEventId, userData }: VideoSeen<{ areaId?: number; staffId?: number }>): void {
    // The message arrives for other videos too, so the event id is compared first. The street must
    // still be the selected one and still qualify for early opening.
    if (adEventId === EARLY && userData?.areaId === this._curAreaId && game.mgrExpress.canEarlyUnlockArea(this._curAreaId)) {
      game.mgrExpress.doEarlyUnlockArea(this._curAreaId);
      this.refreshAreaInfo();
      this.refreshAreasSelect();
    }
    // Here the employee named in the user data counts, whichever staff list is on show.
    if (adEventId === FINISH && userData?.staffId) this.doStaffTrainFinish(userData.staffId);
  }
  private doStaffTrainFinish(staffId: number): void {
    game.mgrExpress.finishTrainingNow(staffId);
    this.fillStaff();
  }
}
