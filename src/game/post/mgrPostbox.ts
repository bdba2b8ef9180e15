import { POST_TITLE_TYPE } from '#content/town/letters';
import { GameManager } from '@/zvframework/GameManager';
import { game } from '@/zvframework/game';
import { MsgHandler } from '@/zvframework/MsgHandler';
import { slot } from '@/zvframework/slot';

export interface Envelope {
  userIds: string[];
  /** JSON of what the letter says. */
  content: string;
  /** JSON with the letter's `type`; letters between friends have none. */
  title?: string;
}
export interface ReceivedMail {
  title?: string;
  content: string;
}
interface Asked {
  success?: (() => void) | undefined;
  fail?: (() => void) | undefined;
  /** Of letters that are fetched: the kind that is waited for. */
  type?: number;
}

/** Letters through the host's mail service: each request gets exactly one answer. */
export class mgrPostbox extends GameManager {
  static override readonly RECORD_KEY = 'mgrPostbox';
  private static readonly callBackFunc = new Map<string, Asked>();
  private static tags = 0;

  static override onLoad(): void {
    mgrPostbox.callBackFunc.clear();
    slot.on(mgrPostbox, { SDK_SEND_EMAIL_TO_USER_RESULT: mgrPostbox.onSent, SDK_GET_USER_EMAIL_RESULT: mgrPostbox.onFetched });
  }

  // Until letters are written in the street, nobody waits for any.
  static tryUpdate(): void {}
  static tryCompensate_2023_08_14(): void {}

  private static ask(asked: Asked): string {
    const tag = `post${++mgrPostbox.tags}`;
    mgrPostbox.callBackFunc.set(tag, asked);
    return tag;
  }
  private static answered(tag: string): Asked | undefined {
    const asked = mgrPostbox.callBackFunc.get(tag);
    mgrPostbox.callBackFunc.delete(tag);
    return asked;
  }

  static httpSendEmail(mail: Envelope, success?: () => void, fail?: () => void): void {
    game.mgrSdk.sendEmailToUser(mail, mgrPostbox.ask({ success, fail }));
  }
  private static onSent({ code, userData, msg }: { code: number; userData: string; msg?: string }): void {
    const asked = mgrPostbox.answered(userData);
    if (Number(code) === 1) asked?.success?.();
    else {
      console.log('mgrPostbox.httpSendEmail 寄件失败:', msg);
      asked?.fail?.();
    }
  }

  /** The letters themselves come as `MSG_POST_GET_MAILS_SUC`, one message for each kind. */
  static httpGetEmail(userId: string, type: number, success?: () => void, fail?: () => void): void {
    game.mgrSdk.getUserEmail(userId, mgrPostbox.ask({ success, fail, type }));
  }
  private static onFetched({ code, userData, emailData }: { code: number; userData: string; emailData?: unknown }): void {
    const asked = mgrPostbox.answered(userData);
    if (!asked) return;
    if (Number(code) !== 1 || !Array.isArray(emailData)) {
      asked.fail?.();
      return;
    }
    asked.success?.();
    const groups = new Map<number, ReceivedMail[]>([[asked.type!, []]]);
    for (const mail of emailData as ReceivedMail[]) {
      const type = typeOf(mail);
      if (type === null) console.warn('mgrPostbox.httpGetEmail title type error：', mail.title);
      else groups.set(type, [...(groups.get(type) ?? []), mail]);
    }
    for (const [type, mails] of [...groups].sort(([a], [b]) => a - b)) MsgHandler.sendMsg('MSG_POST_GET_MAILS_SUC', { type, mails });
  }
}

const known: number[] = Object.values(POST_TITLE_TYPE).filter((type) => type !== POST_TITLE_TYPE.init);
function typeOf({ title }: ReceivedMail): number | null {
  if (!title) return POST_TITLE_TYPE.default;
  try {
    const { type } = JSON.parse(title) as { type: number };
    return known.includes(type) ? type : null;
  } catch {
    return null;
  }
}

declare module '@/zvframework/game' {
  interface Game {
    mgrPostbox: typeof mgrPostbox;
  }
}
