/*
 * Connects the player's looks to the records of the game: clothes, the moves on a vehicle, vehicle
 * icons and the cloak. The first two are callbacks that the wardrobe asks when it needs them, so
 * they read the state of that moment. The cloak is a part of the role that picks its row anew
 * whenever the role moves or stands.
 */
import { cfg } from '@/cfg';
import { addChangingIcon } from '@/world/items/ItemLook';
import { addRolePart, RolePart } from '@/world/role/roleParts';
import { keepWardrobe } from '@/world/role/wardrobe';
import { game } from '@/zvframework/game';

keepWardrobe({
  dress: (figure) => game.mgrGame.tryUpdateRoleAppearance(figure),
  isInFirstClothes: () => game.mgrGame.getCurRoleSkin() === 'normal' && !game.mgrGame.getCurHeadwearId(),
  ridingAt: (work) => {
    const row = game.mgrGame.getCurVehicelData();
    return row && { move: row[work], idle: row.roleIdleAnim };
  },
});

/** The icon of a vehicle changes with its level. */
addChangingIcon((itemId) => game.mgrGame.getVehicelData(itemId, game.mgrGame.getVehicleLv(itemId))?.icon);

/** A cloak hangs from the shoulders, and flies behind a running player. */
class RoleInCloak extends RolePart {
  /**
   * Name of the cloak's back piece put on last.
   */
  private back = '';

  override moves(): void {
    const row = cfg.get_role_cloak_db(game.mgrGame.getCurCloakId());
    this.setCloakAnim(row?.backMoveAnim, row?.frontMoveAnim);
  }
  override stands(): void {
    const row = cfg.get_role_cloak_db(game.mgrGame.getCurCloakId());
    this.setCloakAnim(row?.backIdleAnim, row?.frontIdleAnim);
  }
  private setCloakAnim(back = '', front = ''): void {
    const { spine } = this.role;
    // Skips the skeleton while nothing changes. Without a skeleton nothing is remembered either,
    // so a later call tries again.
    if (!spine || back === this.back) return;
    this.back = back;
    spine.trySetAttachment('cloakBack', back);
    spine.trySetAttachment('cloakFront', front);
  }
}
addRolePart('cloak', RoleInCloak);

declare module '@/world/role/roleParts' {
  interface RoleParts {
    cloak: RoleInCloak;
  }
}
