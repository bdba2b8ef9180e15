import { POST_TITLE_TYPE } from '#content/town/letters';
import { GameManager } from '@/zvframework/GameManager';
import { game } from '@/zvframework/game';
import { MsgHandler } from '@/zvframework/MsgHandler';
import { PATIENCE } from '@/zvframework/slot';
import { Timer } from '@/zvframework/Timer';

export interface Envelope {
  userIds: string[];
  /** JSON with the content of the letter. */
  content: string;
  /** JSON with the letter's `type`; letters between friends have none. */
  title?: string;
  /** Whether the developers send the letter. The mail service passes this mark on only if it recognises them. */
  bOfficial?: boolean;
}
export interface ReceivedMail {
  title?: string;
  content: string;
  /** Whether the mail service has confirmed that the letter comes from the developers. */
  bOfficial?: boolean;
  /** Identifies a letter that comes twice, because the game may have ended before it could save it. */
  id?: number;
}
interface Asked {
  success?: (() => void) | undefined;
  fail?: (() => void) | undefined;
  /** For a fetch: the type of letters that was asked for. */
  type?: number;
}

const known: number[] = Object.values(POST_TITLE_TYPE).filter((type) => type !== POST_TITLE_TYPE.init);
export function typeOf({ title }: ReceivedMail): number | null {
  if (!title) return POST_TITLE_TYPE.default;
  try {
    const { type } = JSON.parse(title) as { type: number };
    return known.includes(type) ? type : null;
  } catch {
    return null;
  }
}

/** Owner of the listeners to answers. They also work while no life is played, because saves are sent as letters from the title screen. */
const answers = {};

/** Sends and fetches letters through the host's mail service. Each request gets exactly one answer, and silence counts as a failure. */
export class MailService extends GameManager {
  private static readonly callBackFunc = new Map<string, Asked>();
  private static tags = 0;

  private static ask(asked: Asked): string {
    MsgHandler.removeListeners(answers);
    MsgHandler.registerListeners(answers, { SDK_SEND_EMAIL_TO_USER_RESULT: MailService.onSent, SDK_GET_USER_EMAIL_RESULT: MailService.onFetched });
    const tag = `post${++MailService.tags}`;
    MailService.callBackFunc.set(tag, asked);
    Timer.callLater(PATIENCE, () => MailService.giveUp(tag));
    return tag;
  }
  private static giveUp(tag: string): void {
    const asked = MailService.answered(tag);
    if (!asked) return;
    console.log('mgrPostbox 没有回音');
    // Letters that arrive late are still taken, because the service doesn't have them any more.
    if (asked.type !== undefined) MailService.callBackFunc.set(tag, { type: asked.type });
    asked.fail?.();
  }
  private static answered(tag: string): Asked | undefined {
    const asked = MailService.callBackFunc.get(tag);
    MailService.callBackFunc.delete(tag);
    return asked;
  }

  static httpSendEmail(mail: Envelope, success?: () => void, fail?: () => void): void {
    game.mgrSdk.sendEmailToUser(mail, MailService.ask({ success, fail }));
  }
  private static onSent({ code, userData, msg }: { code: number; userData: string; msg?: string }): void {
    const asked = MailService.answered(userData);
    if (Number(code) === 1) {
      console.log('mgrPostbox.httpSendEmail 寄件成功');
      asked?.success?.();
    } else {
      console.log('mgrPostbox.httpSendEmail 寄件失败:', msg);
      asked?.fail?.();
    }
  }

  /** Fetches letters. They come as `MSG_POST_GET_MAILS_SUC`, one message for each type. */
  static httpGetEmail(userId: string, type: number, success?: () => void, fail?: () => void): void {
    game.mgrSdk.getUserEmail(userId, MailService.ask({ success, fail, type }));
  }
  private static onFetched({ code, userData, msg, emailData }: { code: number; userData: string; msg?: string; emailData?: unknown }): void {
    const asked = MailService.answered(userData);
    if (!asked) return;
    if (Number(code) !== 1 || !Array.isArray(emailData)) {
      console.log('mgrPostbox.httpSendEmail 收件失败:', msg);
      asked.fail?.();
      return;
    }
    asked.success?.();
    const groups = new Map<number, ReceivedMail[]>([[asked.type!, []]]);
    for (const mail of emailData as (ReceivedMail | null)[]) {
      const type = mail && typeOf(mail);
      if (!type) console.warn('mgrPostbox.httpGetEmail title type error：', JSON.stringify(mail));
      else groups.set(type, [...(groups.get(type) ?? []), mail]);
    }
    const { mgrGameTimer, mgrPostbox } = game;
    const { default: letters, applyToJoinGuild } = POST_TITLE_TYPE;
    if (!mgrGameTimer.loadedRoleId) mgrPostbox.keepForLater([letters, applyToJoinGuild].flatMap((type) => groups.get(type) ?? []));
    for (const [type, mails] of [...groups].sort(([a], [b]) => a - b)) MsgHandler.sendMsg('MSG_POST_GET_MAILS_SUC', { type, mails });
  }
}
