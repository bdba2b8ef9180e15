import { cfg } from '@/cfg';
import { purseText } from '@/kit/purse';
import { Condition } from '@/world/condition/Condition';
import { takeTime } from '@/world/work/takeTime';
import { game } from '@/zvframework/game';
import type { ReuseList } from '@/zvframework/list/ReuseList';
import { MsgHandler } from '@/zvframework/MsgHandler';
import { Timer } from '@/zvframework/Timer';
import { convertHour2String, weekDays } from '@/zvframework/tools/texts';
import { DialogBase } from '@/zvframework/view/DialogBase';
import { dialog } from '@/zvframework/view/view';
import type prefab from './vLearnDialog.prefab';
import type { vLearnItem } from './vLearnItem';

/** Dialogs above the list during which no time passes. */
const OVER = (
  'vLearnClassDialog vLearnClassEndDialog vLearnJudgeAnswerDialog vLearnMaterialDialog vLearnNoticeTestDialog vLearnRacedDialog ' +
  'vLearnStartClassDialog vLearnStartTestDialog vLearnTestDialog vLearnTestEndDialog vPromptDialog'
).split(' ');
const greetings = ['坐哪儿都行，别坐最后。', '来了？黑板刚擦过。', '学什么都不晚，迟到除外。', '想考的先热热手。'];

/** The list of courses, and how far the player has come in each. */
export class vLearnDialog extends dialog<typeof prefab>() {
  bNoticeTime = false;
  private list!: ReuseList<number, vLearnItem>;

  override onResourceLoaded(): void {
    this.bFullScreen = true;
    this.teacher.say(greetings[game.mgrGameTimer.getCurDayIndex() % greetings.length]!, 'smile');
    this.refreshTime();
    Timer.callLoop(0.1, () => this.refreshTime(), this);
    this.list = this.nodeList.setCells('vLearnItem', (item: vLearnItem, lessonId: number) => {
      Object.assign(item.context, {
        fOnClickMaterial: (id: number) => this.lookUp(id),
        fOnClickClass: (id: number) => this.learn(id),
        fOnClickTest: (id: number) => this.test(id),
        fOnClickTakeReward: (id: number) => this.takeReward(id),
      });
      item.fillData(lessonId);
    });
    this.fillData();
    // Begins at the first course whose reward the player has not taken yet.
    const next = this.list.getDatas().findIndex((lessonId) => !game.mgrLearn.getInfo(lessonId).bTakedReward);
    if (next > 0) this.list.jumpToIndex(next, 0);
    MsgHandler.registerListeners(this, { MSG_REFRESH_LEARN: this.fillData });
  }

  private refreshTime(): void {
    const { mgrGameTimer } = game;
    this.labelTime.string = convertHour2String(mgrGameTimer.getHour());
    this.labelWeekDay.string = weekDays[mgrGameTimer.getWeekDay()]!;
    this.labelMoney.string = purseText();
  }
  fillData(): void {
    const { mgrLearn, mgrPlayerAttribute } = game;
    this.labelSkill.string = `技巧点:${mgrPlayerAttribute.getAttri(mgrPlayerAttribute.PLAYER_ATTRI.skill)}`;
    const effect = mgrLearn.getSkillEffect();
    const { speedLowRange, speedMiddleRange, speedHighRange } = mgrLearn.config;
    const ranges = [speedLowRange, speedMiddleRange, speedHighRange];
    if (ranges.some((range) => range?.length !== 2)) game.mgrTip.showMsgTip('范围数组有误！请在学习系统配置表里面修改！');
    else this.labelLearnSpeed.string = `学习速度:${'低中高'[ranges.findLastIndex(([min, max]) => min <= effect && effect <= max)] ?? ''}`;
    const rows = Object.values(cfg.get_learn_db_map()).filter(({ id, condition }) => Condition.holds(condition, `learn_db ${id}`));
    this.list.setDatas(rows.map(({ id }) => id));
  }

  override update(): void {
    if (!this.isResourceLoaded() || this.bClosing) return;
    this.bTimeLapse = !OVER.some((name) => DialogBase.CUR_VIEWS[name]);
    if (!this.bTimeLapse || this.bNoticeTime || game.mgrGameTimer.getHour() < game.mgrLearn.config.openEndTime) return;
    this.bNoticeTime = true;
    game.mgrTip.alertPrompt('提示', '今天太晚了，下次再来吧', '确定', () => this.closeDialog());
  }

  private lookUp(lessonId: number): void {
    if (game.mgrLearn.canLookMaterial(lessonId))
      takeTime({ minutes: game.mgrLearn.READING, price: 0 }, () => game.mgrDirector.openDialog('vLearnMaterialDialog', { lessonId }));
    else game.mgrTip.showMsgTip('还未学习，没有资料！');
  }
  private learn(lessonId: number): void {
    game.mgrDirector.openDialog(game.mgrLearn.isOpenLesson(lessonId) ? 'vLearnStartClassDialog' : 'vLearnStartTestDialog', { lessonId });
  }
  private test(lessonId: number): void {
    game.mgrLearn.takeTest(lessonId);
  }
  private takeReward(lessonId: number): void {
    if (!game.mgrLearn.canTakeReward(lessonId, true)) return;
    const { skill: count } = cfg.get_learn_db(lessonId)!;
    game.mgrLearn.doTakeReward(lessonId);
    if (count > 0) game.mgrDirector.openDialog('vAttributeAddDialog', { attriId: game.mgrPlayerAttribute.PLAYER_ATTRI.skill, count });
    this.fillData();
  }
}
