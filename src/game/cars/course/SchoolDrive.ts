import type { PortraitFace } from '#art/people/portraits';
import { Node } from '@/engine/node';
import { show } from '@/kit/build';
import { driving } from '@/world/driving/DrivingDialog';
import { game } from '@/zvframework/game';
import { SOUND } from '@/zvframework/sounds';
import { convertHour2String } from '@/zvframework/tools/texts';
import { DialogBase } from '@/zvframework/view/DialogBase';
import type { DrivingExam, ExamPanel, Rule } from './DrivingExam';
import { ROW, RULES, type schoolPanel } from './schoolPanel';

const EVENING = 21;
/** Seconds for which advice can be read before other advice replaces it. */
const READING_SECONDS = 2.2;

/**
 * A drive of the driving school. In practice game time passes and the player may leave; in the test neither. Each view adds its course and its rules.
 */
export abstract class SchoolDrive extends driving<typeof schoolPanel>() implements ExamPanel {
  protected ruleController!: DrivingExam;
  protected readonly bSimple: boolean = false;
  /** The figure on the seat beside the player. */
  protected get beside(): string {
    return 'NPCDrivingCoach';
  }
  private said = '';
  private readFor = READING_SECONDS;
  private bLate = false;

  /** Builds the course with the car, and returns the exam that judges it. */
  protected abstract buildCourse(root: Node): DrivingExam;

  override onResourceLoaded(): void {
    this.bFullScreen = true;
    const { bSimulation = false } = this.context;
    const root = new Node('nodeGame');
    this.ruleController = this.buildCourse(root);
    Object.assign(this.ruleController, {
      testMode: bSimulation ? 'practice' : 'test',
      bSimple: this.bSimple,
      panel: this,
      labelScore: this.labelScore,
      labelLeftTime: this.labelLeftTime,
      nodeTest: this.nodeTest,
      nodePractice: this.nodePractice,
    });
    // The course is added last, because its parts begin as soon as they are in the scene.
    this.nodeResource!.addChild(root, -1);
    this.buttonBack.node.active = bSimulation;
    this.labelDate.node.parent!.active = bSimulation;
    this.labelDate.string = convertHour2String(game.mgrGameTimer.getHour());
    this.nodeWords.active = false;
    show(this.spriteBeside, `portrait/${this.beside}/face`);
    game.mgrSound.play(SOUND.carDoor);
  }

  override update(dt: number): void {
    if (!this.ruleController) return;
    this.readFor += dt;
    this.passTime();
    this.updatePanel(dt);
  }
  /** Lets game time pass in practice, which ends in the evening. A test takes no game time. */
  private passTime(): void {
    const bPractises = Boolean(this.context.bSimulation) && !game.mgrGuide.isGuiding() && !DialogBase.CUR_VIEWS.vPromptDialog;
    const hour = game.mgrGameTimer.getHour();
    this.bTimeLapse = bPractises && hour < EVENING;
    if (!bPractises || this.bLate) return;
    if (hour < EVENING) this.labelDate.string = convertHour2String(hour);
    else {
      this.bLate = true;
      game.mgrTip.alertPrompt('教练', '天色已晚，我要回家吃饭了, 你明天再来吧!', '确定', () => this.closeDialog(true));
    }
  }

  override onTouchButtonBack(): void {
    const question = '是否结束练车?\n\n小提示: 想要体验完整考试流程，只需将车开到起点并轻踩刹车即可！';
    game.mgrTip.alertPrompt2('提示', question, '再练一会儿', '离开', null, () => this.closeDialog(true));
  }
  /** Records the result of a test that something other than the player closes, so that the test counts. */
  override onForcedClose(): void {
    this.ruleController?.leave();
  }

  /** Shows words of the coach. Advice waits until the last words have been read; a fault is told at once. */
  sayBeside(words: string, face: PortraitFace = 'talk'): void {
    if (words === this.said || (face === 'talk' && this.readFor < READING_SECONDS)) return;
    this.said = words;
    this.readFor = 0;
    this.labelTips.string = words;
    this.nodeWords.active = words !== '';
  }
  showRules(title: string, rules: readonly Rule[]): void {
    this.labelRuleTitle.string = title;
    this.nodeRulePanel.setContentSize(272, 44 + ROW * rules.length).y = 62 - (44 + ROW * rules.length) / 2 + 16;
    const now = rules.findIndex(({ state }) => state === 'none');
    for (let i = 0; i < RULES; i++) {
      const rule = rules[i];
      this[`nodeRule${i + 1}`]!.active = rule !== undefined;
      if (!rule) continue;
      this[`labelRule${i + 1}`]!.string = rule.tip;
      this[`nodeGou${i + 1}`]!.active = rule.state === 'success';
      this[`nodeCha${i + 1}`]!.active = rule.state === 'fail';
      this[`nodeNow${i + 1}`]!.active = i === now;
    }
  }
}
