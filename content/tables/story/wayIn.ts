import { brotherMoments, brotherOffers, brotherOutdoors, brotherStories, brotherTalk } from '#content/goods/brotherTalk';
import { shutDoors } from '#content/goods/shutDoors';
import { wayIn } from '#content/wayIn';

/** What closed doors offer, with the talks that follow, and the talks with the sister's brother. */
export default wayIn({
  answers: [brotherOutdoors],
  moments: brotherMoments,
  offers: { ...brotherOffers, ...Object.fromEntries(Object.entries(shutDoors).map(([name, { offer }]) => [name, offer])) },
  talk: [
    brotherTalk,
    [136, '', [], ['brotherToSchool', 'schoolLunches']],
    [162, '', [], ['licenceForPeople']],
    [163, '', [], ['licenceForACar']],
    [135, '', [], ['skill']],
    [115, '', [], ['checkup', 'papers']],
    [176, '', [], ['cow']],
    [113, '', [], ['weddingForFour', 'wrongBride', 'weddingInHours']],
    [124, '', [], ['houseForOne', 'houseForTwo', 'houseForTwoLater']],
    [165, '', [], ['smallFlat']],
    [169, '', [], ['drawnFlat']],
    [130, '', [], ['ringForHim', 'ringForHer']],
    [129, '', [], ['coveredForHim', 'coveredForHer']],
    [154, '', [], ['emptyStands']],
    [83, '', [], ['emptyStands']],
    [45, '', [], ['tooFresh']],
    [123, '', [], ['tooFresh']],
    [138, '', [], ['unseenHim', 'unseenHer']],
    [107, '', [], ['waiterTomorrow']],
    [108, '', [], ['hospitalForWalkers']],
  ],
  options: Object.values(shutDoors).flatMap(({ ways }) => ways),
  stories: [...brotherStories, ...Object.values(shutDoors).flatMap(({ stories }) => stories)],
});
