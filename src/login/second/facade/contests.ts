/** Contests and trials. */
import { blank, later, no, none, nothing, zero } from './answers.ts';

interface Camp {
  id: number;
  race: string;
  getHeroLimited(): number;
}

export const contests = {
  // The sect tournament
  /** Picture of the entrance; empty while there is none. */
  getGZBSBtnSkin: blank(),
  yanWuRed: no(),

  // The camp trial
  /** Asks for the next fight. `isGoingOn` says that it follows another one, on the screen or in the background. */
  getBuffAndFightMsg: nothing<[isGoingOn?: boolean]>(),
  /** Leaves a run after a victory. */
  campFight: nothing(),
  getCampInfo: none<Camp>(),

  // The six-ring arena
  redAllLDLT: no(),

  // The cross-server arena
  getKFSRed: no(),

  // The imperial city contest
  getHuangChengZbred: no(),

  // The team cup
  /** Picture of the entrance; empty while there is none. */
  getTeamZBSBtnSkin: blank(),
  getTeamZBred: no(),

  // The throne peak
  getThPeRedPoint: no(),

  // The throne war
  getWZallRed: no(),

  // The star temple
  addZwSdTips: nothing<[id: number]>(),
  getXcEquipNumById: zero<[id: number]>(),
  zwsdBuyTqCount: later(),
};
