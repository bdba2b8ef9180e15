import { cfg } from '@/cfg';
import { game } from '@/zvframework/game';
import { ItemConst } from '@/zvframework/ItemConst';
import { MsgHandler } from '@/zvframework/MsgHandler';
import { RoundTableProbability, random } from '@/zvframework/tools/random';
import { time } from '@/zvframework/tools/texts';
import { EXPRESS_STAFF_SUPER_ID, ExpressStaffSkillId, ExpressStaffSkillType } from '../kinds';
import { config, newStaff, type StaffInfo } from './record';
import { StationGoods } from './StationGoods';

const { none } = ExpressStaffSkillId;
/** Satisfaction in percent with the usual wage. Each percent of wage above or below the usual one adds or takes one percent. */
const CONTENT = 60;
const UNHAPPY = 40;
/** Experience that employees get for serving a customer, and for watching the player do it. */
const EXP_FOR_SERVING = 10;
const EXP_FOR_WATCHING = 2;

/** The employees of the station: their posts, wages, levels and trainings. */
export class StationStaff extends StationGoods {
  /** People dismissed in this shift. */
  static staffFiredArr: number[] = [];

  /** Returns undefined for a person who isn't employed here. */
  static getStaffInfo(id: number): StaffInfo | undefined {
    if (id !== EXPRESS_STAFF_SUPER_ID) return this.record.staffInfos.find((info) => info.id === id);
    const { jobTakeExpress: jobId, skill1Recycle: skill1Id, skill2RepairMachine: skill2Id } = ExpressStaffSkillId;
    return { ...newStaff(id, 0), jobId, skill1Id, skill2Id };
  }
  static getAllStaffInfos(): StaffInfo[] {
    return this.record.staffInfos;
  }
  private static change(id: number, to: Partial<StaffInfo>): boolean {
    const info = this.getStaffInfo(id);
    if (!info) return false;
    Object.assign(info, to);
    this.saveRecord();
    return true;
  }

  // ——— coming and going

  /** Whether the player has the certificate that hiring needs, in the bag or in the warehouse. */
  static isUnlockStaff(): boolean {
    return game.mgrBag.getItemAmountIncludeWarehouse(ItemConst.ITEM_ID_EXPRESS_MANAGE) > 0;
  }
  static canHireStaff(id: number, bTip = false, bFree = false): boolean {
    return this.allowed(bTip, [
      [this.record.staffInfos.some((info) => info.id === id), '已经雇用了'],
      [this.record.staffInfos.length >= config().staffMaxCount, '员工数已达最大'],
      [!bFree && cfg.get_express_staff_role_db(id)!.hireCost > this.getCurGoldNum(), '金钱不足'],
    ]);
  }
  static doHireStaff(id: number, bFree = false): boolean {
    if (!this.canHireStaff(id, false, bFree)) return false;
    const { hireCost, wageBase } = cfg.get_express_staff_role_db(id)!;
    this.pay(hireCost, bFree);
    this.record.staffInfos.push(newStaff(id, wageBase));
    this.saveRecord();
    MsgHandler.sendMsg('MSG_EXPRESS_STAFF_HIRE', { staffId: id });
    game.mgrTask.commitData('MSG_EXPRESS_STAFF_HIRE', 1);
    return true;
  }
  static fireStaff(id: number): void {
    this.record.staffInfos = this.record.staffInfos.filter((info) => info.id !== id);
    this.staffFiredArr.push(id);
    this.saveRecord();
    MsgHandler.sendMsg('MSG_EXPRESS_STAFF_FIRE', { staffId: id });
  }

  // ——— post and wages

  /** Gives an employee a post. Giving them their present post changes nothing, so they stay as bored as before. */
  static changeStaffJob(id: number, jobId: ExpressStaffSkillId): boolean {
    return this.change(id, this.getStaffInfo(id)?.jobId === jobId ? {} : { jobId, jobShifts: 0 });
  }
  static changeStaffWages(id: number, change: number): boolean {
    return this.change(id, { wages: (this.getStaffInfo(id)?.wages ?? 0) + change });
  }
  static forgetStaffSkill(id: number, slot: 1 | 2): boolean {
    return this.change(id, slot === 1 ? { skill1Id: none } : { skill2Id: none });
  }
  /** Returns how satisfied an employee is, in percent, with the present wages or with others. */
  static getStaffSatisfation(id: number, wages = this.getStaffInfo(id)?.wages ?? 0): number {
    const usual = cfg.get_express_staff_role_db(id)?.wageBase ?? 0;
    return usual === 0 ? 100 : Math.max(0, Math.min(100, Math.round(CONTENT + (100 * (wages - usual)) / usual)));
  }
  static isStaffWagesLose(id: number): boolean {
    return this.getStaffSatisfation(id) < UNHAPPY;
  }
  /** Whether an employee is bored, because they have had the same post for many shifts. */
  static isStaffJobLose(id: number): boolean {
    const info = this.getStaffInfo(id);
    return info !== undefined && info.jobId !== none && info.jobShifts > config().staffBoredShifts;
  }

  // ——— experience

  static getStaffExpMax(id: number): number {
    return 80 * (this.getStaffInfo(id)?.lv ?? 1);
  }
  static addStaffExp(id: number, amount: number): void {
    const info = this.getStaffInfo(id);
    if (!info || id === EXPRESS_STAFF_SUPER_ID) return;
    const need = this.getStaffExpMax(id);
    const risen = info.exp + amount >= need && cfg.get_express_staff_level_db(info.lv + 1) !== undefined;
    this.change(id, { exp: info.exp + amount - (risen ? need : 0), lv: info.lv + Number(risen) });
    if (risen) MsgHandler.sendMsg('MSG_EXPRESS_STAFF_UPGRADE', { staffId: id });
  }
  static doStaffExpAddByService(id: number): void {
    this.addStaffExp(id, EXP_FOR_SERVING);
  }
  static doStaffExpAddByPlayer(): void {
    for (const { id } of this.record.staffInfos) this.addStaffExp(id, EXP_FOR_WATCHING);
  }

  // ——— training

  static isUnlockStaffSkill1(id: number): boolean {
    return (this.getStaffInfo(id)?.lv ?? 0) >= config().staffUnlockSkill1Lv;
  }
  static isUnlockStaffSkill2(id: number): boolean {
    return (this.getStaffInfo(id)?.lv ?? 0) >= config().staffUnlockSkill2Lv;
  }
  static canTrainStaff(id: number, option = 0, bFree = false, bTip = false): boolean {
    const info = this.getStaffInfo(id);
    if (!info) return false;
    const wants1 = info.skill1Id === none;
    return this.allowed(bTip, [
      [info.bTrainIng, '正在培养中'],
      [!wants1 && info.skill2Id !== none, '已习得所有技能，不需要培养了'],
      [!bFree && config().staffTrainParams[option]![0] > this.getCurGoldNum(), '金钱不足'],
      [wants1 && !this.isUnlockStaffSkill1(id), '等级不足，尚未解锁技能1'],
      [!wants1 && !this.isUnlockStaffSkill2(id), '等级不足，尚未解锁技能2'],
    ]);
  }
  static tryTrainStaff(id: number, option: number): boolean {
    if (!this.canTrainStaff(id, option)) return false;
    const [cost, , minutes] = config().staffTrainParams[option]!;
    this.pay(cost, false);
    this.change(id, { bTrainIng: true, endTrainTime: time() + 60 * minutes, trainChooseIdx: option });
    this.tellNews();
    return true;
  }
  /** Lets the shift and the office refresh their marks for news. */
  private static tellNews(): void {
    MsgHandler.sendMsg('MSG_EXPRESS_STAFF_TRAIN_REDP');
    MsgHandler.sendMsg('MSG_EXPERSS_REFRESH_RED_P');
  }
  /** Ends the trainings whose time is over. Their time also passes while the game is closed. */
  static checkTrainStaff(): void {
    const now = time();
    for (const info of this.record.staffInfos) {
      if (!info.bTrainIng) continue;
      // A training that began while the device's clock was ahead begins now.
      const latest = now + 60 * config().staffTrainParams[info.trainChooseIdx]![2];
      if (info.endTrainTime > latest) this.change(info.id, { endTrainTime: latest });
      if (info.endTrainTime <= now) this.finishTraining(info);
    }
  }
  /** Ends a training at once, for a video. The training can still fail. */
  static finishTrainingNow(id: number): void {
    const info = this.getStaffInfo(id);
    if (info?.bTrainIng) this.finishTraining(info);
  }
  private static finishTraining(info: StaffInfo): void {
    info.bTrainIng = false;
    const { id: staffId } = info;
    const fails = random(0, 100) > config().staffTrainParams[info.trainChooseIdx]![1];
    const slot = info.skill1Id === none && this.isUnlockStaffSkill1(staffId) ? 1 : 2;
    if (!fails) this.learn(info, slot);
    this.saveRecord();
    this.tellNews();
    if (fails) {
      MsgHandler.sendMsg('MSG_EXPRESS_STAFF_TRAIN_FAIL', { staffId });
      game.mgrDirector.openDialog('vExpressStaffTrainFailDialog', { staffId });
    } else {
      MsgHandler.sendMsg('MSG_EXPRESS_STAFF_TRAIN_SUC', { staffId });
      game.mgrTask.commitData(`MSG_EXPRESS_STAFF_SKILL${slot}`, 1);
      game.mgrDirector.openDialog('vExpressStaffTrainSucDialog', { staffId, [`bSkill${slot}`]: true });
    }
  }
  /** Draws one of the slot's skills, by the talents of the employee. */
  private static learn(info: StaffInfo, slot: 1 | 2): void {
    const role = cfg.get_express_staff_role_db(info.id)!;
    const type = slot === 1 ? ExpressStaffSkillType.skill1 : ExpressStaffSkillType.skill2;
    const skills = Object.values(cfg.get_express_staff_skill_db_map()).filter((row) => row.type === type);
    const ids = skills.map(({ id }) => String(id)).sort();
    const talents = (slot === 1 ? role.skill1Weights : role.skill2Weights).map((weight, i) => ({ id: Number(ids[i]), weight }));
    const skill = (RoundTableProbability(talents, 'weight')?.id ?? none) as ExpressStaffSkillId;
    if (slot === 1) info.skill1Id = skill;
    else info.skill2Id = skill;
  }
  static getCanTrainStaffNum(): number {
    return this.record.staffInfos.filter(({ id }) => this.canTrainStaff(id, 0, true)).length;
  }
  /** Whether an employee has no post yet. */
  static isShowStaffRedP(): boolean {
    return this.record.staffInfos.some(({ jobId }) => jobId === none);
  }
}
