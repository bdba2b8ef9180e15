/*
 * Offers street scenes as samples, each of which opens a town and plays one script at its place.
 */
import { cfg } from '@/cfg';
import { platform } from '@/engine/platform/platform';
import { prepareScene, type Samples } from '@/play/samples';
import { GameController } from '@/world/control/GameController';
import { game } from '@/zvframework/game';

/** Plays a scene at its place as soon as the town is open. */
const street = (town: 'town' | 'town2', id: number) => async (): Promise<void> => {
  await prepareScene(town);
  // Tries again after a delay of 200 for as long as there is no world yet.
  const begin = () => {
    const world = GameController.ins;
    // Comes before playScript, because the scene's camera starts from where the player is at that
    // moment. A script without a place uses the fallback.
    world?.transmitToFunc(cfg.get_perform_script_db(id)?.place ?? 'BuildingMarriage');
    if (world) game.mgrPerform.playScript(id);
    else platform.after(200, begin);
  };
  begin();
};

export default {
  scenes: {
    sceneRollCall: street('town', 706_110_000),
    scenePurse: street('town', 706_111_000),
    scenePhotograph: street('town', 706_117_000),
    sceneWedding: street('town', 3),
    sceneBoards: street('town2', 706_210_000),
    sceneTwoBowls: street('town2', 706_213_000),
    sceneBirthday: street('town2', 706_216_000),
    sceneFamilyOfTwo: street('town2', 706_217_000),
  },
} satisfies Samples;
