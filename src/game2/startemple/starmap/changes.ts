import { MsgCMD } from '../../../core/events.ts';

/** The events after which red dots of the star maps may change. */
export const starMapChanges = [
  MsgCMD.HYXPBATTLECHANGE,
  MsgCMD.ZWSD_LUNPAN_UPLV,
  MsgCMD.ZWSD_EQUIP_UPLV,
  MsgCMD.ZWSD_CONVER,
] as const;
