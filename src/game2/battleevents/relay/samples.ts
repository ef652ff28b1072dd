/*
 * Supplies example data for opening the relay's pop-ups by name. The entries are functions, so the
 * service is asked only when a sample is wanted.
 */
import { getInstance2 } from '../../../core/registry.ts';
import type { Samples } from '../../../ui/views/samples.ts';
import { poolsOf } from './Draft.ts';

const activityId = () => getInstance2('TXBWService').openIds()[0]!;
/**
 * Needs at least one past run, and copies it so that the replaced team doesn't change the
 * service's own.
 */
const share = () => ({ ...getInstance2('TXBWService').getShareArr(activityId())[0]!, team1: [10101, 10105] });

export const samples: Samples = {
  TXBWSelectHero: () => poolsOf([{ key: '1', value: '10101#10105' }]),
  TXBWAwardPanel: activityId,
  TXBWSharePanel: activityId,
  TXBWSelectPanel: activityId,
  TXBWMVPPanel: () => ({ share: share(), type: 1 }),
  TXBWChatTipPanel: share,
};
