/** The waves' enemies, and the state that the service keeps for each run of the event. */
import { getInstance2 } from '../../../core/registry.ts';
import type { DeployInfo, Replies, Row } from '../../../schema/types.ts';

export const waves = () => getInstance2('XianJieMiZongService');

export type WaveAwardRow = Readonly<Row<'activityXjmzAwardConfig'>>;

export type WaveState = Omit<Replies[210001], 'deployModel'> &
  Replies[210003] & {
    /** The saved line-up. */
    deployModel: DeployInfo | undefined;
  };
/** What a run of the event begins with. */
export const newWaves: WaveState = {
  iscangetdayaward: false,
  bsawrdmsg: '',
  bsnum: 0,
  zzmsg: [],
  iscangetzzaward: false,
  tyZzNum: 0,
  deployModel: undefined,
  todayMaxNum: 0,
  allMaxNum: 0,
  apFriendMsg: [],
  beApplymsg: [],
  fsyNum: [],
};

/** The row of a wave in the running event. */
export const rowOfWave = (wave: number): Readonly<Row<'activityXjmzLevelConfig'>> | undefined =>
  waves()
    .rowsOf('activityXjmzLevelConfig', waves().runs.activityId)
    .find(({ lv }) => lv === wave);
