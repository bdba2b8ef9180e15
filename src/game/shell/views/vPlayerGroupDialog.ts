import { game } from '@/zvframework/game';
import { dialog } from '@/zvframework/view/view';
import type prefab from './vPlayerGroupDialog.prefab';

/** Tells where players can talk with each other, in the host's words. */
export class vPlayerGroupDialog extends dialog<typeof prefab>() {
  override onResourceLoaded(): void {
    const contact = String(game.mgrCop.get('kefu_text') ?? '');
    this.labelContact.string = contact && contact !== '0' ? contact : '群号写在公告里';
  }
}
