import { localTexts } from './localTexts';
import type { Seat } from './platform';

/** The number of the window that plays. */
const PLAYER = 'PLAYER';
/** Stands before that number when the window was closed in an orderly way. */
const GONE = 'gone ';
/** What windows ask each other; each hears of the others' changes to it. */
const TALK = 'WINDOWS';
/** Signs between open windows. They are no part of what the game keeps. */
export const WINDOW_SIGNS: readonly string[] = [PLAYER, TALK];
/** What they ask, and the milliseconds in which a window answers that is awake, also on a slow device. */
const QUESTIONS = { 'who plays?': 1500, 'let me play': 3000 } as const;
type Question = keyof typeof QUESTIONS;

/** Windows that show the game in one browser share what it keeps, and by that they find each other. */
export class BrowserSeat implements Seat {
  private readonly id = `${Date.now()} ${Math.random()}`;
  private left: (() => void) | null = null;
  private bTaken = false;
  /** Where nothing more can be written, windows do not hear of each other. Neither can they write over each other's days. */
  private bMute = false;

  private write(key: string, text: string): void {
    try {
      localTexts.set(key, text);
      this.bMute = false;
    } catch (error) {
      console.warn('other windows can not be told', key, error);
      this.bMute = true;
    }
  }

  private readonly hear = ({ key, newValue }: StorageEvent): void => {
    // Whoever was too busy to answer in time hears at last that another window plays.
    if (key === PLAYER && !this.isOurs()) this.leave();
    if (key !== TALK || !newValue || !this.left) return;
    const [question] = newValue.split('\n') as [Question];
    if (question === 'let me play') this.leave();
    else if (question !== 'who plays?') return;
    this.write(TALK, `I\n${newValue}`);
  };

  private readonly close = (): void => {
    if (this.isOurs()) this.write(PLAYER, GONE + this.id);
  };
  /** A page may come back as it was left. */
  private readonly reopen = (): void => {
    if (this.left && this.isOurs()) this.write(PLAYER, this.id);
  };

  private ask(question: Question): Promise<boolean> {
    const asked = `${question}\n${this.id} ${performance.now()}`;
    return new Promise((done) => {
      const ended = new AbortController();
      const end = (answer: boolean) => {
        ended.abort();
        done(answer);
      };
      const hear = ({ key, newValue }: StorageEvent) => key === TALK && newValue === `I\n${asked}` && end(true);
      window.addEventListener('storage', hear, { signal: ended.signal });
      this.write(TALK, asked);
      setTimeout(() => end(false), QUESTIONS[question]);
    });
  }

  async isTaken(): Promise<boolean> {
    // Hardly anybody has to wait for an answer: only after the browser was killed there is nobody to give it.
    const player = localTexts.get(PLAYER);
    this.bTaken = player !== null && !player.startsWith(GONE) && (await this.ask('who plays?'));
    return this.bTaken;
  }
  async take(left: () => void): Promise<void> {
    if (this.bTaken) await this.ask('let me play');
    // A page that sleeps can't answer, and finds this when it wakes.
    this.write(PLAYER, this.id);
    this.left = left;
    window.addEventListener('storage', this.hear);
    window.addEventListener('pagehide', this.close);
    window.addEventListener('pageshow', this.reopen);
  }
  isOurs(): boolean {
    // A page that is being closed still saves, after it has said goodbye. One that slept while another came, played and went, must not.
    return this.bMute || [null, this.id, GONE + this.id].includes(localTexts.get(PLAYER));
  }
  leave(): void {
    const { left } = this;
    this.left = null;
    left?.();
  }
}
export const browserSeat = new BrowserSeat();
