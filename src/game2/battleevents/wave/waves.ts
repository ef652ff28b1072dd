/** The enemies of the waves, and the state that the service keeps for each run of the event. */
import { getInstance2 } from '../../../core/registry.ts';
import type { DeployInfo, Replies, Row } from '../../../schema/types.ts';

export const waves = () => getInstance2('XianJieMiZongService');

export type WaveAwardRow = Readonly<Row<'activityXjmzAwardConfig'>>;

export type WaveState = Omit<Replies[210001], 'deployModel'> &
  Replies[210003] & {
    /** The saved line-up. */
    deployModel: DeployInfo | undefined;
  };
/** The part of the state that begins anew each day. */
export const newDay = {
  iscangetdayaward: false,
  iscangetzzaward: false,
  zzmsg: [],
  apFriendMsg: [],
  beApplymsg: [],
  fsyNum: [],
  tyZzNum: 0,
  todayMaxNum: 0,
} satisfies Partial<WaveState>;
/** The state with which a run of the event begins. */
export const newWaves: WaveState = { ...newDay, bsawrdmsg: '', bsnum: 0, deployModel: undefined, allMaxNum: 0 };

/** The row of a wave in the running event. */
export const rowOfWave = (wave: number): Readonly<Row<'activityXjmzLevelConfig'>> | undefined =>
  waves()
    .rowsOf('activityXjmzLevelConfig', waves().runs.activityId)
    .find(({ lv }) => lv === wave);
