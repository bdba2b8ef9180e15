import { cfg } from '@/cfg';
import { words } from '@/kit/build';
import { color } from '@/kit/style';
import { DayBegins, dateOf } from '@/kit/talkPage';
import { Condition } from '@/world/condition/Condition';
import { OwnPortrait } from '@/world/role/OwnPortrait';
import { letSinkIn } from '@/world/scene';
import { game } from '@/zvframework/game';
import { MsgHandler } from '@/zvframework/MsgHandler';
import type { VideoSeen } from '@/zvframework/messages';
import { Timer } from '@/zvframework/Timer';
import { sortArrayByField } from '@/zvframework/tools/data';
import { formatNumToStr } from '@/zvframework/tools/texts';
import type { DialogContext } from '@/zvframework/view/DialogBase';
import { coverAnswers } from '@/zvframework/view/lateTap';
import { dialog } from '@/zvframework/view/view';
import { type ChatAnswer, chatAnswers, decide, repay, tellPurseFor, useEffect } from '../chatAnswers';
import { readingTime } from '../readingTime';
import type { ChatEvent, ChatRow } from '../rows';
import type prefab from './vChatDialog.prefab';
import { vChatOption } from './vChatOption';
import { vTalkLeftItem } from './vTalkLeftItem';
import { vTalkRightItem } from './vTalkRightItem';

/** Title while the next message is being typed. */
const TYPING = '输入中...';
const MOST_ANSWERS = 3;
/** `PUT_AWAY`: the button that closes the chat after its last message. `DARK`: seconds after which it closes by itself. */
const [PUT_AWAY, DARK] = ['收起手机', 20] as const;
/** Width of the notes between the messages. A longer one breaks into lines. */
const WIDTH = 268;
/** Messages of a long call. After such a call nobody else asks the player anything for a while. */
const LONG_CALL_MESSAGES = 8;
/** Speed of scrolling to the last message: this many times the way that is left, in a second. */
const SWIFT = 15;
/** Messages of earlier talks that are shown above a new one. */
const MAX_EARLIER_MESSAGES = 3;

export interface ChatContext {
  chatId?: number;
  callback?: () => void;
  /** Whether the two speak on the phone, so that the messages are what they say. */
  bCall?: boolean;
}

/** A talk on the phone: messages come in, the player answers, and sometimes money goes out. */
export class vChatDialog extends dialog<typeof prefab, ChatContext>() {
  /** Tips appear above the first message. */
  override tipsAt = 254;
  private row: ChatRow | null = null;
  /** The answer whose video is being watched. */
  private watched: ChatAnswer | null = null;
  /** The answer with which the player has promised the money. */
  private paying: ChatAnswer | null = null;
  private portrait!: OwnPortrait;
  /** The player's last answer. */
  private said = '';
  /** Height of all messages in the last frame. */
  private written = 0;
  /** Whether the last message has not come into sight yet. */
  private bNewBelow = false;

  constructor(context: ChatContext & DialogContext = {}) {
    super({ ...context, bImmediately: true });
  }

  override onResourceLoaded(): void {
    // A call can't be left before its end.
    this.buttonBack.node.active = false;
    this.portrait = new OwnPortrait(this.spriteRole);
    this.portrait.show('smile');
    this.labelTitle.string = TYPING;
    this.showEarlier();
    if (this.context.bCall) this.note('电话接通了，说的话手机都替你写着');
    MsgHandler.registerListeners(this, { MSG_AD_EVENT_SUCCESSD: this.onVideo });
    Timer.callLater(1, () => this.showLine(this.context.chatId ?? 1), this);
  }

  // ——— messages

  private note(text: string): void {
    this.scrollView.content.addChild(words(text, 'note', { color: color.ink2, width: WIDTH, textAlign: 'center', evenly: true }).node);
  }
  /**
   * Shows the last messages of earlier talks with this person, those of each day under their date, so that a new talk doesn't begin on an empty
   * screen.
   */
  private showEarlier(): void {
    const first = cfg.get_chat_db(this.context.chatId ?? 0);
    const friend = Object.values(cfg.get_plot_npc_db_map()).find(({ name }) => name === first?.talkName);
    if (!first?.bBelow || !friend) return;
    let [time, day] = [0, ''];
    const under = (date: string) => {
      if (date !== day) this.scrollView.content.addChild(new DayBegins(date));
      day = date;
    };
    const earlier = game.mgrPlot.getHistoryChats(friend.id).map((entry) => {
      // The phone keeps the time of the first and the last message of a talk.
      time = entry.time || time;
      return { ...cfg.get_plot_chat_db(entry.chatId)!, date: dateOf(time) };
    });
    for (const { bPlayer, content, date } of earlier.slice(-MAX_EARLIER_MESSAGES)) {
      under(date);
      const said = { ...(content !== undefined && { conversation: content }) };
      if (bPlayer) this.answer(said);
      else this.scrollView.content.addChild(new vTalkLeftItem({ ...said, leftHeadIcon: first.leftHeadIcon }));
    }
    under(dateOf(game.mgrGameTimer.getCurTime()));
  }
  private showLine(chatId: number): void {
    game.mgrSdk.statisCommonEvent(56_000 + chatId);
    game.mgrTask.commitData('MSG_FINISH_CHAT', chatId);
    this.nodeOptions.removeAllChildren();
    const row = cfg.get_chat_db(chatId) ?? null;
    this.row = row;
    if (!row) {
      console.error(`没有找到畅聊id: ${chatId}, 需要检查跳转是否正确`);
      this.end();
      return;
    }
    if (row.weChatNpcId && row.weChatChatId) game.mgrPlot.addNewChat(row.weChatNpcId, row.weChatChatId);
    if (row.keeps) game.mgrPlot.keepTalk(...row.keeps, this.said);
    if (row.soundId) game.mgrSound.play(row.soundId);
    this.labelTitle.string = row.talkName;
    this.portrait.show(row.hears ?? 'smile');
    if (row.conversation || row.picture) this.scrollView.content.addChild(new vTalkLeftItem(row));
    if (row.bOver) {
      this.endLater(row);
      return;
    }
    if (row.repaymentNum) this.note(tellPurseFor(row.repaymentNum));
    const answers = chatAnswers(row);
    const next = row.optionJumpIds?.[0];
    if (answers.length) this.offer(answers);
    else if (!row.textOptions?.length && next) {
      this.labelTitle.string = TYPING;
      Timer.callLater(1, () => this.showLine(next), this);
    } else this.endLater(row);
  }
  /** Ends the talk once the player has had time to read the last messages. */
  private endLater({ overDelay = 0, conversation }: ChatRow): void {
    this.addOption({ says: PUT_AWAY, fOnChosen: () => this.end() });
    Timer.callLater(Math.max(overDelay, DARK + readingTime(conversation)), () => this.end(), this);
  }
  private end(): void {
    if (this.bClosing) return;
    const { callback } = this.context;
    const follows = this.row?.follows;
    if (this.context.bCall && this.scrollView.content.children.length > LONG_CALL_MESSAGES) letSinkIn();
    this.closeDialog();
    const heard = () => {
      game.mgrTask.untold = 0;
      callback?.();
    };
    if (follows) game.mgrStory.playStory(follows, null, null, heard);
    else callback?.();
  }

  private offer(answers: ChatAnswer[]): void {
    const offered = answers.slice(0, MOST_ANSWERS).map((answer) => ({ ...answer, bPays: answer.event?.[0] === 'repayment' }));
    // The last answer comes up where the player has just tapped to take the call. It is the one that pays, so that a second tap there never postpones
    // a debt.
    for (const answer of sortArrayByField(offered, 'bPays')) {
      const { says, ad, bPays } = answer;
      if (ad) game.mgrSdk.statisVideoPointEvent(ad, 1);
      this.addOption({ says, bAd: ad !== '', bPays, fOnChosen: () => this.tap(answer) });
    }
  }
  private addOption(option: vChatOption['context']): void {
    this.nodeOptions.addChild(new vChatOption(option).setContentSize(280, 48));
  }
  private tap(answer: ChatAnswer): void {
    if (this.row?.bOver) return;
    if (!answer.ad) {
      decide(answer, () => this.choose(answer));
      return;
    }
    this.watched = answer;
    game.mgrAd.triggerAdEvent(answer.ad, {}, true);
  }
  private onVideo({ adEventId }: VideoSeen): void {
    const answer = this.watched;
    if (!answer || answer.ad !== adEventId) return;
    this.watched = null;
    this.choose(answer);
  }

  private choose(answer: ChatAnswer): void {
    const row = this.row!;
    if (!Condition.holds(answer.condition, `chat_db ${row.id}`)) {
      game.mgrTip.showMsgTip(answer.lockTip);
      this.closeDialog();
      return;
    }
    if (answer.sound) game.mgrSound.play(answer.sound);
    if (answer.event) this.run(answer.event[0], answer);
    else {
      this.said = answer.says;
      this.answer({ conversation: answer.says });
      Timer.callLater(row.inputDelay ?? 0, () => this.isValid && this.showLine(answer.jump), this);
    }
    useEffect(answer.effect);
  }
  private answer(message: { conversation?: string; bTransfer?: boolean; repaymentNum?: number }): void {
    this.nodeOptions.removeAllChildren();
    this.scrollView.content.addChild(new vTalkRightItem({ ...message, rightHeadIcon: this.row?.rightHeadIcon ?? this.roleIcon('face') }));
  }

  // ——— debts

  private run(event: ChatEvent[0], answer: ChatAnswer): void {
    if (event === 'repayment') {
      this.paying = answer;
      this.nodeChat.active = false;
      this.nodeTransfer.active = true;
      this.labelAmount.string = `¥${formatNumToStr(this.row!.repaymentNum ?? 0)}`;
      coverAnswers([this.buttonSure.node]);
    } else if (event === 'noMoney') {
      game.mgrGameTimer.gameFailed('task_failed');
      this.closeDialog();
    } else {
      game.mgrTask.delayReplayment();
      this.answer({ conversation: answer.says });
      this.showLine(answer.jump);
    }
  }
  onTouchButtonCancel(): void {
    this.showChat();
  }
  onTouchButtonSure(): void {
    if (!this.nodeTransfer.active) return;
    const { repaymentNum = 0, repaymentEffectId } = this.row!;
    game.mgrTask.untold = cfg.get_chat_db(this.paying!.jump)?.follows ?? 0;
    repay(this.row!);
    this.showChat();
    this.answer({ bTransfer: true, repaymentNum });
    useEffect(repaymentEffectId);
    this.showLine(this.paying!.jump);
  }
  private showChat(): void {
    this.nodeTransfer.active = false;
    this.nodeChat.active = true;
  }

  override update(dt: number): void {
    if (!this.isResourceLoaded()) return;
    // Answers take their room from the messages.
    const { node, content, isDragging } = this.scrollView;
    const room = this.nodePanel.height - this.nodeOptions.height;
    if (node.height !== room || content.height !== this.written) {
      node.height = room;
      this.written = content.height;
      this.bNewBelow = true;
      coverAnswers(this.nodeOptions.children);
    }
    if (this.bNewBelow && !isDragging) this.showLast(dt);
  }
  /** Brings the last message into sight, a part of the way in each frame, so that a tap on the messages can't stop it half-way. */
  private showLast(dt: number): void {
    const { maxOffset, offset } = this.scrollView;
    const left = maxOffset.y - offset.y;
    this.bNewBelow = left > 0;
    if (left > 0) this.scrollView.scrollTo({ x: 0, y: offset.y + Math.ceil(left * Math.min(1, SWIFT * dt)) });
  }
  private roleIcon(face: string): string {
    return `portrait/${game.mgrGameRole.figure}/${face}`;
  }
}
