import { rows } from '@/cfg';
import { COP_DB_ID } from '@/cfgIds';

/** Settings that hold until the host changes them. Those not named here are off; `docs/host.md` tells what a host may want to turn on. */
const values: Record<string, string> = {
  // Features that are on in the game as it is shipped.
  b_open_new_main_task: '1',
  b_open_sign: '1',
  b_cdk: '1',

  // Needs a channel that can record videos.
  b_record_video: '0',

  // How often something is offered: percent, real seconds, numbers of times.
  pop_review_ratio: '20',
  vote_forecast_count: '3',
  vote_forecast_cd: '600',
  trial_tip_dis: '30000',
  trial_tip_cd: '600',
  trial_tip_count: '2',
  inerticial_click_cd: '900',
  inerticial_click_first_interval: '600',
  gridAdCd_hotGame: '300',
  banner_open_gap: '60',
  banner_user_closed_valid_gap: '60',
  propagate_page_days: '0',

  // Several values in one text: see `cop_process_db`.
  subscribes: '0|0',
  gridAdRadios: '0|0|0|0|0|0|0',
  b_native_banner_button_switchs: '0|0|0|0|0|0|0|0|0|0|0',

  click_speed: '0.45',
  nativeBannerScale: '1',
};

export default rows(
  'cop_db',
  'common',
  [...new Set([...Object.values(COP_DB_ID), ...Object.keys(values)])].map((id) => ({ id, defaultValue: values[id] ?? '0' })),
);
