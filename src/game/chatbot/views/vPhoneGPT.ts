/*
 * Runs a scripted chat in which each step starts the next through a callback. Choosing a topic
 * clears the chat, types the topic's opening text and then offers questions. A chosen question is
 * typed as the player's bubble, waits for its own `waitTime` and is answered, after which
 * questions are offered again. The topic, the last question and the ids on the buttons are shared
 * by these steps and reset by `clearContent`.
 */
import { cfg } from '@/cfg';
import { GAME_ROLE_DIF_RES_DB_ID as RES } from '@/cfgIds';
import { ease } from '@/engine/easing';
import { stopTweens, tween } from '@/engine/tween';
import { show } from '@/kit/build';
import { ChatBubble } from '@/kit/ChatBubble';
import { phoneAppView } from '@/kit/phoneApp';
import { TypedLine } from '@/kit/TypedLine';
import { game } from '@/zvframework/game';
import type { ReuseList } from '@/zvframework/list/ReuseList';
import { Timer } from '@/zvframework/Timer';
import type { vGPTDirection } from './vGPTDirection';
import type prefab from './vPhoneGPT.prefab';

/** Height of the visible part of a chat, in design units. A longer chat scrolls. */
const CHAT_HEIGHT = 270;
const SLIDE = 0.3;
/** Hidden questions lie this many design units lower, still inside the phone. */
const HIDDEN_BY = 12;

/** The phone's chatbot: the player chooses a topic, then one of two questions at a time. */
export class vPhoneGPT extends phoneAppView<typeof prefab>() {
  directionId = 0;
  /**
   * The question asked last, 0 before the first; `showOption` looks up the follow-up questions by
   * it.
   */
  curQuestionId = 0;
  questionIds: number[] = [];
  bShowQuestionPage = false;
  /**
   * Content height at the last automatic scroll. While it stays the same, `update` leaves the
   * scroll position to the player.
   */
  lastHeight = 0;
  reuseListGPTDirection!: ReuseList<number, vGPTDirection>;
  private optionsHeight = 0;
  /**
   * The pause before an answer, kept so that `clearContent` can stop it; otherwise the answer
   * would appear in a chat that has been cleared.
   */
  private thinking: Timer | null = null;

  override onResourceLoaded(): void {
    const header = game.mgrGameRole.getRoleRes(RES.kvPhoneGPT_header);
    if (header) show(this.spriteHeader, header);
    // Has to come before `fillData`, which fills the list created here.
    this.buildUI();
    this.fillData();
    super.onResourceLoaded();
  }
  buildUI(): void {
    // Read before `hideOption`, which moves the node to a position worked out from this height.
    this.optionsHeight = this.nodeOptions.y;
    this.hideOption();
    this.reuseListGPTDirection = this.nodeListDirection.setCells('vGPTDirection', (topic: vGPTDirection, id: number) => {
      topic.context.fOnClick = (directionId) => this.onClick(directionId);
      topic.fillData(id);
    });
    this.showDirectionPage();
  }
  fillData(): void {
    this.reuseListGPTDirection.setDatas(Object.values(cfg.get_gpt_question_direction_db_map()).map(({ id }) => id));
  }

  // ——— pages

  override doShow(): void {
    this.showDirectionPage();
    this.clearContent();
  }
  showDirectionPage(): void {
    this.showPage(false);
  }
  showQuestionPage(): void {
    this.showPage(true);
  }
  private showPage(bQuestions: boolean): void {
    this.bShowQuestionPage = bQuestions;
    this.nodePageQuestion.active = bQuestions;
    this.nodePageDirection.active = !bQuestions;
  }
  override onTouchButtonBack(): void {
    if (!this.bShowQuestionPage) super.onTouchButtonBack();
    else this.doShow();
  }
  clearContent(): void {
    this.scrollViewGPT.content.removeAllChildren();
    this.thinking?.stop();
    this.thinking = null;
    this.directionId = 0;
    this.curQuestionId = 0;
    this.questionIds = [];
    this.lastHeight = 0;
    game.mgrGPT.clearShowedQuestionInfo();
    this.hideOption();
  }
  onClick(directionId: number): void {
    // Comes before the topic is stored, because it sets `directionId` back to 0.
    this.clearContent();
    this.directionId = directionId;
    this.showQuestionPage();
    this.showGPTWard(cfg.get_gpt_question_direction_db(directionId)!.originalDesc, () => this.showOption());
  }

  // ——— questions

  showOption(): void {
    this.nodeOptions.active = true;
    stopTweens(this.nodeOptions);
    tween(this.nodeOptions).to(SLIDE, { y: this.optionsHeight }, ease.backIn).start();
    tween(this.nodeOptions).to(SLIDE, { opacity: 255 }).start();
    // If question 7 has the follow-ups 8 and 9, the buttons offer these and the change button is
    // hidden. Without follow-ups, or before the first question, random questions of the topic are
    // offered and can be changed.
    const next = this.curQuestionId ? (game.mgrGPT.getNextQuestionIds(this.curQuestionId) ?? []) : [];
    this.buttonChange.node.active = next.length === 0;
    this.questionIds = next.length > 0 ? next : game.mgrGPT.getRandomeTwoQuestions(this.directionId);
    this.refreshOptions();
  }
  hideOption(): void {
    // A slide still running would go on moving and fading in the node after it was reset.
    stopTweens(this.nodeOptions);
    this.nodeOptions.active = false;
    this.nodeOptions.opacity = 0;
    this.nodeOptions.y = this.optionsHeight - HIDDEN_BY;
  }
  refreshOptions(): void {
    const buttons = [this.buttonOption1, this.buttonOption2];
    const labels = [this.labelOption1, this.labelOption2];
    for (const [k, button] of buttons.entries()) {
      // With fewer than two ids, the spare button finds no question and is hidden.
      const question = cfg.get_gpt_question_db(this.questionIds[k] ?? 0);
      button.node.active = question !== undefined;
      labels[k]!.string = question?.questionTitle ?? '';
    }
  }
  selectOption(k: number): void {
    const question = cfg.get_gpt_question_db(this.questionIds[k] ?? 0);
    if (!question) return;
    if (this.scrollViewGPT.content.height > CHAT_HEIGHT) this.scrollViewGPT.scrollToBottom();
    this.curQuestionId = question.id;
    this.hideOption();
    this.showMeWard(question.questionContent, () => {
      this.thinking = Timer.callLater(question.waitTime, () => this.answer(question.id), this);
    });
  }
  private answer(questionId: number): void {
    const { answer, repeatAnswer, skilledAnswer } = cfg.get_gpt_question_db(questionId)!;
    const best = skilledAnswer ? game.mgrOptions.tellBestPaid() : '';
    // Read before `showQuestion` records this showing, so that a first answer doesn't count as a
    // repeat.
    const bAgain = game.mgrGPT.getShowQuestionCount(questionId) > 0;
    game.mgrGPT.showQuestion(questionId);
    // The skilled answer wins if there is a text for `%best`, then the repeat answer if the
    // question was shown before, then the plain one.
    this.showGPTWard(best ? skilledAnswer!.replace('%best', best) : (bAgain && repeatAnswer) || answer, () => this.showOption());
  }

  onTouchButtonOption1(): void {
    this.selectOption(0);
  }
  onTouchButtonOption2(): void {
    this.selectOption(1);
  }
  onTouchButtonChange(): void {
    this.questionIds = game.mgrGPT.getRandomeTwoQuestions(this.directionId);
    this.refreshOptions();
  }

  // ——— messages

  showMeWard(text: string, then: () => void): void {
    this.type(new ChatBubble(text, true), text, then);
  }
  showGPTWard(text: string, then: () => void): void {
    this.type(new ChatBubble(text, false), text, then);
  }
  private type(bubble: ChatBubble, text: string, then: () => void): void {
    this.scrollViewGPT.content.addChild(bubble);
    new TypedLine(bubble.label).say(text, then);
  }

  override update(): void {
    if (!this.isResourceLoaded()) return;
    const { content, offset } = this.scrollViewGPT;
    if (content.height !== this.lastHeight && content.height > CHAT_HEIGHT) {
      this.lastHeight = content.height;
      this.scrollViewGPT.scrollToBottom();
    }
    // Bubbles outside the visible part are hidden, so that they needn't be drawn.
    for (const bubble of content.children) {
      // With an offset of 100, a bubble 40 high at y −400 gives 300, within 270 + 40, and stays
      // visible; at −420 it gives 320 and is hidden.
      const below = -bubble.y - offset.y;
      bubble.opacity = below < -bubble.height || below > CHAT_HEIGHT + bubble.height ? 0 : 255;
    }
  }
}
