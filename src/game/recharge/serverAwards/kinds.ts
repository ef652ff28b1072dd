import { ActivityCMD } from '../../../ui/activity/ActivityCMD.ts';

const towerPass = { soldAt: ActivityCMD.HEAVENWARTOKEN, seller: 'HeavenWarTokenService' } as const;
const privileges = { soldAt: ActivityCMD.PRIVILEGSTORE, seller: 'PrivilegedStoreService' } as const;

/** What the server counts, by the `type` of the rows: 1 tower passes, 2 offering privileges, 3 idle privileges. */
export const serverAwardKinds = {
  1: { popUp: 'QuanMinAward1', feature: 248, claimType: 3, ...towerPass },
  2: { popUp: 'QuanMinAward2', feature: 263, claimType: 4, ...privileges },
  3: { popUp: 'QuanMinAward3', feature: 262, claimType: 5, ...privileges },
} as const;

export type ServerAwardKind = keyof typeof serverAwardKinds;
export const serverAwardTypes: readonly ServerAwardKind[] = [1, 2, 3];
