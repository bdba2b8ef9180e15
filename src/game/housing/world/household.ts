import { keepHouse } from '@/world/home/household';
import { absences } from '@/zvframework/absences';
import { live_type } from '@/zvframework/Const';
import { game } from '@/zvframework/game';

absences.NPCFather = absences.NPCMother = () => (game.mgrHouseBuy.isFamilyInTown() ? undefined : 'away');
absences.NPCSister = () => (game.mgrHouseBuy.isFamilyInTown() && game.mgrHouseBuy.isSisterComed() ? undefined : 'away');

keepHouse({
  todayOf(parent) {
    // A parent on the player's fields comes home late.
    if (game.mgrFarmWorker.isWorkerWorking(game.mgrGame.getNpcFeedbackConfig(parent)?.id ?? 0)) return 'overtime';
    const { mgrHouseBuy } = game;
    const [bWorks, { bOvertime }] =
      parent === 'NPCFather'
        ? [mgrHouseBuy.isFaWorkToday(), mgrHouseBuy.getFaWorkInfo()]
        : [mgrHouseBuy.isMaWorkToday(), mgrHouseBuy.getMaWorkInfo()];
    if (!bWorks) return 'errands';
    return bOvertime ? 'overtime' : 'work';
  },
  isSisterComed: () => game.mgrHouseBuy.isSisterComed(),
  isSought: (npcName) => game.mgrPlot.isSoughtInTown(npcName),
  // Father can come to help from any home of the family's own, also from the rented flat.
  doesFatherHelp: () => game.mgrHouseBuy.isFamilyInTown() && game.mgrHouseBuy.getParentsLiveType() >= live_type.rent_house_new,
  getTriggerEventType: () => game.mgrHouseBuy.getTriggerEventType(),
  parentsFall: (kind) => game.mgrHouseBuy.parentsFall(kind),
});
