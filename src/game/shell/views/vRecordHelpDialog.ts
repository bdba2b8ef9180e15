import type { PortraitFace } from '#art/people/portraits';
import { dialog } from '@/zvframework/view/view';
import type prefab from './vRecordHelpDialog.prefab';

interface Way {
  says: string;
  go(): void;
}
export interface HelpContext {
  /** What 宋姐 calls out, and with which face. */
  says: string;
  face: PortraitFace;
  words: string;
  way: Way;
  /** What else can be done; without it there is one way on. */
  other?: Way;
}

/** Something has happened to the save: somebody says what, and leads on. */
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
  /** Closes first: the way may lead to another scene. */
  private take(way?: Way): void {
    if (this.bClosing) return;
    this.closeDialog(true);
    way?.go();
  }
}
