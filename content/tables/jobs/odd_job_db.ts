/*
 * Hands the imported `oddJobs` list unchanged to `rows` for `odd_job_db`.
 */
import { oddJobs } from '#content/goods/oddJobs';
import { rows } from '@/cfg';

export default rows('odd_job_db', 'common', oddJobs);
