/*
 * Draws a vehicle with its rider as three layered figures and puts pictures of the fitted modules
 * on top. The rideView piece makes the node and calls build, which has to run before show because
 * show uses the figures and the modules node made there. Each call of show replaces the modules of
 * the last one, so it can be repeated for another vehicle or another previewed module.
 */
import { cfg } from '@/cfg';
import { Component } from '@/engine/component';
import { ease } from '@/engine/easing';
import { Node } from '@/engine/node';
import { tween } from '@/engine/tween';
import { name, type Place, picture, settle } from '@/kit/build';
import { Figure } from '@/kit/figure';
import { type Piece, piece } from '@/kit/piece';
import { game } from '@/zvframework/game';

const SIZE = 84;

/** Shows the player on one of their vehicles with all fitted modules, as in the street. */
export class RideView extends Component {
  private readonly figures = new Map<string, Figure>();
  private modules!: Node;

  build(): this {
    for (const which of ['back', 'rider', 'front']) this.figures.set(which, this.node.addChild(new Node(which)).addComponent(Figure));
    this.modules = this.node.addChild(new Node('modules'));
    return this;
  }
  /** `more`: id of a module that the player thinks of fitting, shown half transparent. */
  show(vehicleId: number, more = 0): void {
    const { mgrDisassemblyRegroup, mgrGame, mgrGameRole } = game;
    const row = mgrGame.getVehicelData(vehicleId, mgrGame.getVehicleLv(vehicleId));
    // Clearing comes before the check of the row, so modules of the last vehicle don't stay
    // behind.
    this.modules.removeAllChildren();
    this.node.active = row !== undefined;
    if (!row) return;
    this.figures.get('back')!.show('vehicleBack', row.backIdleAnim);
    this.figures.get('rider')!.show(mgrGameRole.figure, row.roleIdleAnim);
    this.figures.get('front')!.show(row.frontIdleAnim ? 'vehicleFront' : '', row.frontIdleAnim);
    const places = mgrDisassemblyRegroup.vehicleEffectPos[vehicleId] ?? {};
    for (const moduleId of [...mgrDisassemblyRegroup.getFitted(vehicleId).map((one) => one.moduleId), more]) {
      const module = cfg.get_vehicle_module_db(moduleId);
      const at = module && places[cfg.get_vehicle_module_effect_db(module.effectId)!.effectType]?.[0];
      // Skips an id without a module row, and a module whose effect has no place on this vehicle.
      if (!at) continue;
      const node = this.modules.addChild(picture(module.icon, { width: SIZE, height: SIZE })).setPosition(...at);
      node.opacity = moduleId === more ? 170 : 255;
      // The angles are absolute, so repeating the swing between 6 and −6 doesn't make the picture
      // drift round.
      tween(node).to(0.9, { angle: 6 }, ease.sineInOut).to(0.9, { angle: -6 }, ease.sineInOut).repeat().start();
    }
  }
}

export const rideView = <const N extends string>(field: N, scale: number, place: Place): Piece<{ [K in N]: RideView }> =>
  piece(() => {
    const node = settle(new Node(), place);
    // Scales the figures and modules together: at 0.5, a module picture of 84 is shown 42 wide,
    // and its place on the vehicle still fits.
    node.scale = scale;
    return name(node, field, node.addComponent(RideView).build(), place);
  });
