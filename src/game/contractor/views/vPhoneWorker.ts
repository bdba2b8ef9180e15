import { cfg } from '@/cfg';
import { GAME_ROLE_DIF_RES_DB_ID } from '@/cfgIds';
import { show } from '@/kit/build';
import { phoneAppView } from '@/kit/phoneApp';
import { TalkPage } from '@/kit/talkPage';
import { Condition } from '@/world/condition/Condition';
import { game } from '@/zvframework/game';
import type { ReuseList } from '@/zvframework/list/ReuseList';
import { VerticalScrollView } from '@/zvframework/list/VerticalScrollView';
import { MsgHandler } from '@/zvframework/MsgHandler';
import { Timer } from '@/zvframework/Timer';
import { coverAnswers } from '@/zvframework/view/lateTap';
import { Rooms } from '../Rooms';
import type { WorkerChatRow } from '../rows';
import type prefab from './vPhoneWorker.prefab';
import type { vWorkerWeChatContact } from './vWorkerWeChatContact';

const TITLES = { contacts: '工友圈', life: '宿舍墙上' } as const;
const TYPING = '正在输入中';
type Page = 'contacts' | 'talk' | 'life';

/** The phone app 工友圈: chats with the workers, and how they are. */
export class vPhoneWorker extends phoneAppView<typeof prefab>() {
  /** Worker whose chat is open; '' while another page is shown. */
  showChatContentWorkerId = '';
  private page: Page = 'contacts';
  private contacts!: ReuseList<string, vWorkerWeChatContact>;
  private scrollView!: VerticalScrollView;
  private talk: TalkPage | null = null;
  private readonly rooms = new Rooms();
  /** Lines on the buttons. `bLocked`: the worker waits until a task is finished. */
  private options: { chatId: number; bLocked: boolean }[] = [];

  private get choices() {
    return [
      { button: this.buttonWorkerOption1, label: this.labelOption1 },
      { button: this.buttonWorkerOption2, label: this.labelOption2 },
      { button: this.buttonWorkerOption3, label: this.labelOption3 },
    ];
  }

  override onResourceLoaded(): void {
    show(this.spriteHeader, game.mgrGameRole.getRoleRes(GAME_ROLE_DIF_RES_DB_ID.kvPhoneWeChat_header) ?? '');
    this.contacts = this.nodeWorkerWeChatList.setCells('vWorkerWeChatContact', (contact: vWorkerWeChatContact, workerId: string) =>
      contact.fillData(workerId, (touched) => this.showChat(touched)),
    );
    this.scrollView = this.nodeWorkerChatScrollView.addComponent(VerticalScrollView).open();
    this.context.dialogRef.addChild(this.rooms, -1);
    for (const [k, { button }] of this.choices.entries()) button.registerOnTouchCallback(() => this.choose(k));
    MsgHandler.registerListeners(this, { MSG_WORKER_CHAT_CHANGED: this.onChatChanged });
    const refresh = () =>
      game.mgrTip.setCountBadgeValue(this.buttonWorkerLife.node, game.mgrContracter.isHaveNotReadWorkerLife() ? 1 : 0, 'vMark', 0, 0, 1.25);
    refresh();
    Timer.callLoop(1, refresh, this);
    super.onResourceLoaded();
  }

  // ——— pages

  override doShow(): void {
    this.showPage('contacts');
    const ids = game.mgrContracter.getHaveChatWorkerIds();
    this.nodeNobody.active = ids.length === 0;
    this.contacts.setDatas(ids);
  }
  private showPage(page: Page): void {
    if (this.page === 'talk' && page !== 'talk') {
      this.rooms.close();
      this.showChatContentWorkerId = '';
    }
    this.page = page;
    this.nodePageWorkerChatMain.active = page === 'contacts';
    this.nodePageWorkerChatContent.active = page === 'talk';
    this.nodePageWorkerLife.active = page === 'life';
    this.refreshTitle();
  }
  private refreshTitle(): void {
    this.labelTitle.string =
      this.page !== 'talk' ? TITLES[this.page] : this.isTyping() ? TYPING : cfg.get_worker_db(this.showChatContentWorkerId)!.name;
  }
  private isTyping(): boolean {
    return game.mgrContracter.getWorkerInfo(this.showChatContentWorkerId)?.historyChat.at(-1)?.bInputing ?? false;
  }
  override update(dt: number): void {
    if (!this.isResourceLoaded() || !this.showChatContentWorkerId) return;
    this.refreshTitle();
    this.rooms.types(this.isTyping(), dt);
  }
  override onTouchButtonBack(): void {
    if (this.page === 'contacts') super.onTouchButtonBack();
    else this.doShow();
  }

  // ——— condition of the workers

  onTouchButtonWorkerLife(): void {
    this.showLife();
  }
  showLife(): void {
    this.showPage('life');
    const { mgrContracter } = game;
    mgrContracter.readWorkerLife();
    const staying = mgrContracter.getStayingWorkerIds();
    for (const [i, [photo, face, sicking, desc]] of [
      [this.nodeWoker1, this.spriteWoker1, this.nodeSicking1, this.labelDesc1] as const,
      [this.nodeWoker2, this.spriteWoker2, this.nodeSicking2, this.labelDesc2] as const,
      [this.nodeWoker3, this.spriteWoker3, this.nodeSicking3, this.labelDesc3] as const,
      [this.nodeWoker4, this.spriteWoker4, this.nodeSicking4, this.labelDesc4] as const,
    ].entries()) {
      const id = String(i + 1);
      photo.active = staying.includes(id);
      if (!photo.active) continue;
      const bSick = mgrContracter.isWorkerSick(id);
      const note = cfg.get_worker_life_desc_db(mgrContracter.getWorkerLifeDescInfo(id)?.descId ?? 0);
      show(face, `game/workerChat/writes${id}${bSick ? 'sad' : 'smile'}`);
      sicking.active = bSick;
      desc.string = (bSick ? note?.decs1 : note?.decs2) ?? cfg.get_worker_db(id)!.atHome;
    }
  }

  // ——— a talk

  showChat(workerId: string): void {
    const { mgrContracter } = game;
    this.showChatContentWorkerId = workerId;
    this.showPage('talk');
    const history = () => mgrContracter.getWorkerInfo(workerId)!.historyChat;
    this.talk = new TalkPage(this.scrollView, history, (chatId) => cfg.get_worker_chat_db(chatId), cfg.get_worker_db(workerId)!.headIcon);
    this.rooms.open(Number(workerId));
    if (mgrContracter.isWorkerGone(workerId)) this.rooms.hurt();
    this.showOptions();
  }
  private onChatChanged(): void {
    if (!this.showChatContentWorkerId) return;
    // The new line may belong to another worker's chat.
    if (this.talk?.addChatAtBottom()) {
      this.scrollView.scrollToBottom(0);
      const { aside } = cfg.get_worker_chat_db(this.lastChatId()) ?? {};
      if (aside) this.rooms.callDown(aside);
    }
    this.showOptions();
  }
  private lastChatId(): number {
    return game.mgrContracter.getWorkerInfo(this.showChatContentWorkerId)?.historyChat.at(-1)?.chatId ?? 0;
  }

  private showOptions(): void {
    const { mgrContracter } = game;
    const id = this.showChatContentWorkerId;
    if (!mgrContracter.getWorkerInfo(id)?.curStartChatId) {
      this.offer(mgrContracter.getPlayerChatIds(id));
      return;
    }
    const nextIds = cfg.get_worker_chat_db(this.lastChatId())?.nextIds ?? [];
    const next = cfg.get_worker_chat_db(nextIds[0] ?? 0);
    if (next?.bPlayer) this.offer(nextIds);
    else if (next && mgrContracter.isWaiting(next) && mayCome(next)) this.offer([next.id], true);
    else this.offer([]);
  }
  private offer(chatIds: readonly number[], bLocked = false): void {
    const bNew = `${chatIds}` !== `${this.options.map(({ chatId }) => chatId)}`;
    this.options = chatIds.map((chatId) => ({ chatId, bLocked }));
    this.nodeQuiet.active = chatIds.length === 0 && !game.mgrContracter.getWorkerInfo(this.showChatContentWorkerId)?.curStartChatId;
    for (const [k, { button, label }] of this.choices.entries()) {
      const row = cfg.get_worker_chat_db(chatIds[k] ?? 0);
      button.node.active = row !== undefined;
      label.string = bLocked ? '(他有话没说完)' : (row?.title ?? '');
    }
    if (bNew) coverAnswers(this.choices.map(({ button }) => button.node));
  }
  private choose(k: number): void {
    const option = this.options[k];
    if (!option) return;
    const { cost = 0, addFavorability = 0 } = cfg.get_worker_chat_db(option.chatId)!;
    if (option.bLocked) game.mgrTip.showMsgTip('需要完成委托!');
    else if (!game.mgrBag.affords(cost)) {
      game.mgrTip.showMsgTip('余额不足!');
      this.rooms.turnOutPockets();
    } else {
      this.offer([]);
      game.mgrContracter.addNewChat(this.showChatContentWorkerId, option.chatId);
      if (addFavorability > 0) this.rooms.touched();
    }
  }
}

/** Whether the effect of a line is allowed now. Until then the worker doesn't hint at the line. */
function mayCome({ id, effectOptionId }: WorkerChatRow): boolean {
  const effect = cfg.get_fix_NPC_option_db(effectOptionId ?? 0);
  return !effect || Condition.holds(effect.Condition, `worker_chat_db ${id}`);
}
