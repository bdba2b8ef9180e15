import { branchOf } from '#content/goods/road';
import invitations from '#content/tables/story/invitationsForHer';
import { rows } from '@/cfg';

// Those of features with a way in of their own come from there.
export default rows('working_road_branch_task_db', 'slot2', (invitations.rows as { id: number }[]).map(branchOf));
