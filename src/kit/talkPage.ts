import { Node } from '@/engine/node';
import type { VerticalScrollView } from '@/zvframework/list/VerticalScrollView';
import { picture, words } from './build';
import { ChatBubble } from './ChatBubble';

const WIDTH = 284;
const FACE = 38;

/** A message as a messenger shows it. */
export interface Message {
  bPlayer?: boolean;
  content?: string;
  /** A picture in place of words. */
  picture?: string;
  pictureSize?: readonly [width: number, height: number];
}

/** One message on a page of the phone. Messages of other people have a face beside them. */
class ChatLine extends Node {
  constructor({ bPlayer = false, content = '', picture: path, pictureSize: [width, height] = [0, 0] }: Message, face: string) {
    super('line');
    const body = path ? picture(path, { width: width || 100, height: height || 100 }) : new ChatBubble(content, bPlayer, content);
    this.setContentSize(WIDTH, Math.max(FACE, body.height) + 4);
    const edge = WIDTH / 2 - body.width / 2;
    const top = this.height / 2 - 2;
    this.addChild(body).setPosition(bPlayer ? edge : FACE + 6 - edge, top - body.height / 2);
    if (bPlayer) return;
    this.addChild(picture(face, { width: FACE, height: FACE })).setPosition((FACE - WIDTH) / 2, top - FACE / 2);
  }
}

/** Returns the date of a moment in game time. */
export function dateOf(time: number): string {
  const date = new Date(time * 1000);
  return `${date.getMonth() + 1}月${date.getDate()}日`;
}
/** The date above the messages of a day. */
export class DayBegins extends Node {
  constructor(date: string) {
    super('begins');
    const { node } = words(date, 'note');
    this.setContentSize(WIDTH, 26);
    this.addChild(node);
  }
}

/** A message as it was sent. */
interface Sent {
  chatId: number;
  /** When the message was sent, in seconds of game time. */
  time: number;
  bRead: boolean;
}
/** Number of messages that are shown when a talk opens. Older ones appear when the player scrolls up to them. */
const NEWEST = 9;

/** All that two people have written to each other. The page grows at the top and at the bottom, and what appears on it counts as read. */
export class TalkPage {
  /** Indexes of the messages on the page, in their order. */
  readonly curShowingChatIndexs: number[] = [];

  constructor(
    private readonly view: VerticalScrollView,
    private readonly history: () => readonly Sent[],
    private readonly message: (chatId: number) => (Message & { bFirst?: boolean }) | undefined,
    private readonly face: string,
  ) {
    view.clear();
    view.setTopCallback(() => this.addChatAtTop());
    while (this.addChatAtBottom());
    view.scrollToBottom(0);
  }
  private createChatItem({ chatId }: Sent): Node {
    return new ChatLine(this.message(chatId)!, this.face);
  }
  private begins(index: number, { chatId }: Sent): boolean {
    return index > 0 && Boolean(this.message(chatId)!.bFirst);
  }

  /** Adds the next message at the bottom. Returns false if there is none. */
  addChatAtBottom(): boolean {
    const history = this.history();
    const index = this.curShowingChatIndexs.length ? this.curShowingChatIndexs.at(-1)! + 1 : Math.max(0, history.length - NEWEST);
    const sent = history[index];
    if (!sent) return false;
    sent.bRead = true;
    if (this.begins(index, sent)) this.view.addItemToBottom(new DayBegins(dateOf(sent.time)));
    this.view.addItemToBottom(this.createChatItem(sent));
    this.curShowingChatIndexs.push(index);
    return true;
  }
  private addChatAtTop(): void {
    const index = (this.curShowingChatIndexs[0] ?? 0) - 1;
    const sent = this.history()[index];
    if (!sent) return;
    sent.bRead = true;
    this.curShowingChatIndexs.unshift(index);
    this.view.addItemToTop(this.createChatItem(sent));
    if (this.begins(index, sent)) this.view.addItemToTop(new DayBegins(dateOf(sent.time)));
  }
}
