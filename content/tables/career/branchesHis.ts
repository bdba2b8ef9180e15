import { branchOf } from '#content/goods/road';
import invitations from '#content/tables/story/invitationsForHim';
import { rows } from '@/cfg';

// Those of features with a way in of their own come from there.
export default rows('working_road_branch_task_db', 'slot1', (invitations.rows as { id: number }[]).map(branchOf));
