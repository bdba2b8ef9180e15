/*
 * Gives each man two options, one that takes him back and one that invites him, both acting on his
 * own id.
 */
import { takesBack } from '#content/goods/crew/chat';
import { men } from '#content/goods/crew/men';
import { rows } from '@/cfg';

/**
 * The first id comes from `takesBack`, which the chats can share; the second is an offset, so a
 * man with id 3 gets 508_002_003.
 */
export default rows('fix_NPC_option_db', 'common', [
  ...men.map(({ id }) => ({
    id: takesBack(id),
    name: '他回来了',
    effects: [{ do: 'act' as const, verb: 'contractor.takeBack' as const, workerId: id }],
  })),
  ...men.map(({ id }) => ({
    id: 508_002_000 + id,
    name: '跟我干',
    effects: [{ do: 'act' as const, verb: 'contractor.invite' as const, workerId: id }],
  })),
]);
