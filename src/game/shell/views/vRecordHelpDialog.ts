import type { PortraitFace } from '#art/people/portraits';
import { dialog } from '@/zvframework/view/view';
import type prefab from './vRecordHelpDialog.prefab';

interface Way {
  says: string;
  go(): void;
}
export interface HelpContext {
  /** The words of 宋姐 from the hotel, and her face. */
  says: string;
  face: PortraitFace;
  words: string;
  way: Way;
  /** A second button. If it is missing, the dialog has only the button for `way`. */
  other?: Way;
}

/** Tells that something has happened to the save, and offers what can be done. */
export class vRecordHelpDialog extends dialog<typeof prefab, HelpContext>() {
  override onResourceLoaded(): void {
    const { says, face, words, way, other } = this.context;
    this.keeper.say(says, face);
    this.labelWords.string = words;
    this.labelWay.string = way.says;
    this.buttonOther.node.active = other !== undefined;
    this.labelOther.string = other?.says ?? '';
  }

  onTouchButtonWay(): void {
    this.take(this.context.way);
  }
  onTouchButtonOther(): void {
    this.take(this.context.other);
  }
  /** Closes first, because the way may lead to another scene. */
  private take(way?: Way): void {
    if (this.bClosing) return;
    this.closeDialog(true);
    way?.go();
  }
}
