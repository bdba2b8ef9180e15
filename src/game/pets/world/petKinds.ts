import { PET_ID, type PetId } from '../rows';

/** Properties of a kind of pet. */
interface PetKind {
  petId: PetId;
  /** Kind of the sign for feeding. */
  feeds: string;
  /** Icon of its food. */
  treat: string;
  idle: string;
  pastimes: readonly string[];
  /** Motion after a meal. */
  thanks: 'love' | 'proud';
}
const ofDogs = { feeds: 'feedDog', treat: 'bone', idle: 'wo', pastimes: ['roll', 'wash', 'sleep', 'happy'], thanks: 'proud' } as const;

/** Kinds by their names on the map. */
export const petKinds: Record<string, PetKind> = {
  dog: { petId: PET_ID.DOG, ...ofDogs },
  petDog2: { petId: PET_ID.DOG2, ...ofDogs },
  petBird: { petId: PET_ID.BIRD, feeds: 'feedBird', treat: 'ear-of-corn', idle: 'idle', pastimes: ['happy', 'wash', 'run'], thanks: 'love' },
  petCat: { petId: PET_ID.CAT, feeds: 'feedCat', treat: 'fish', idle: 'wo', pastimes: ['wash', 'sleep', 'roll', 'idle'], thanks: 'love' },
  petCattle: {
    petId: PET_ID.CATTLE,
    feeds: 'feedCattle',
    treat: 'sheaf-of-rice',
    idle: 'idle',
    pastimes: ['eat', 'happy', 'wo'],
    thanks: 'love',
  },
  petLion: {
    petId: PET_ID.LION,
    feeds: 'feedLion',
    treat: 'cut-of-meat',
    idle: 'idle',
    pastimes: ['wash', 'wo', 'sleep', 'roll'],
    thanks: 'love',
  },
  petMachineDog: {
    petId: PET_ID.MACHINEDOG,
    feeds: 'feedMachineDog',
    treat: 'battery',
    idle: 'idle',
    pastimes: ['happy', 'wo', 'wash'],
    thanks: 'love',
  },
};
