import { localTexts } from './localTexts';
import type { Seat } from './platform';

/** Key for the id of the window that plays. */
const PLAYER = 'PLAYER';
/** Stands before the id under `PLAYER` if the window with this id was closed properly. */
const GONE = 'gone ';
/** Key for the questions and answers of windows. Each window hears when another one writes there. */
const TALK = 'WINDOWS';
/** Keys for the talk between open windows. They are no part of the saved game. */
export const WINDOW_SIGNS: readonly string[] = [PLAYER, TALK];
/** The questions, and the milliseconds in which a window that is awake answers them, even on a slow device. */
const QUESTIONS = { 'who plays?': 1500, 'let me play': 3000 } as const;
type Question = keyof typeof QUESTIONS;

/** Decides which window plays if the game is open in several windows of one browser. They talk through the storage that they share. */
export class BrowserSeat implements Seat {
  private readonly id = `${Date.now()} ${Math.random()}`;
  private left: (() => void) | null = null;
  private bTaken = false;
  /** Whether the storage takes no more texts. Then windows don't hear of each other, but can't overwrite each other's saves either. */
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
    // A window that was too busy to answer in time learns here that another window plays.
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
  /** Called when the browser brings a closed page back as it was. */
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
    // Players wait for an answer only if the browser was killed, because then no window is left to give it.
    const player = localTexts.get(PLAYER);
    this.bTaken = player !== null && !player.startsWith(GONE) && (await this.ask('who plays?'));
    return this.bTaken;
  }
  async take(left: () => void): Promise<void> {
    if (this.bTaken) await this.ask('let me play');
    // A window that sleeps can't answer. It finds this id when it wakes, and then stops playing.
    this.write(PLAYER, this.id);
    this.left = left;
    window.addEventListener('storage', this.hear);
    window.addEventListener('pagehide', this.close);
    window.addEventListener('pageshow', this.reopen);
  }
  isOurs(): boolean {
    // A window that is being closed still saves after it has written `GONE`. A window that slept while another one played must not save.
    return this.bMute || [null, this.id, GONE + this.id].includes(localTexts.get(PLAYER));
  }
  leave(): void {
    const { left } = this;
    this.left = null;
    left?.();
  }
}
export const browserSeat = new BrowserSeat();
