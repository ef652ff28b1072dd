/** Services around the game that belong to the channel: its shop, its studio's reports, the log service. */
import { service } from '../../area.ts';

/** Tells the client that the channel has no shop of its own. */
service('/sdkh5activity/sdk_open_judge/wemtorakkvetzf', () => ({ data: { is_open: 0 } }));

service('/receive/point', ({ type = '', who = '' }, world) => {
  world.note('arrival', `${type} ${who}`);
  return {};
});

service('/tavex_log/log/clientLog', ({ msg = '' }, world) => {
  world.note('client', msg);
  return {};
});

service('/tavex_log/log/userFeedback', ({ userId = '', feedbackMsg = '' }, world) => {
  world.note('feedback', `${userId}: ${feedbackMsg}`);
  return {};
});
