import type { SpeakerLook } from '@/kit/SpeakingPortrait';
import { windowDialog } from '@/kit/screens';
import { column, icon, inset, mainButton, plainButton, row, say } from '@/kit/words';
import { game } from '@/zvframework/game';
import { dialog } from '@/zvframework/view/view';
import { listenForVideo } from './videoOffer';

/** Builds a dialog with a picture, what the player gets, what it takes, two answers, and what the player thinks of it. */
export const smallOffer = (title: string, picture: string, gives: string, note: string, no: string, yes: string, keeper: Omit<SpeakerLook, 'who'>) =>
  windowDialog({ title, keeper: { who: 'role', ...keeper }, width: 440, closable: false, gap: 20 }, [
    inset([icon(picture, 76), column([say(gives, 'body'), say(note, 'note')], { gap: 4, items: 'start' })], {
      row: true,
      width: 380,
      gap: 16,
      justify: 'center',
    }),
    row([plainButton('button1', no, { width: 150 }), mainButton('button2', yes, { width: 180, icon: 'video' })], { gap: 16 }),
  ]);

/** A dialog that gives one thing for one video. */
export abstract class SmallOffer extends dialog<ReturnType<typeof smallOffer>>() {
  protected abstract readonly video: string;
  protected abstract pay(): void;

  override onResourceLoaded(): void {
    listenForVideo(this, this.video, () => this.pay());
  }
  onTouchButton1(): void {
    this.closeDialog();
  }
  onTouchButton2(): void {
    if (!this.bClosing) game.mgrAd.triggerAdEvent(this.video, {}, true);
  }
}
