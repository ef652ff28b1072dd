import { MsgCMD } from '../../../core/events.ts';

/** After these the star maps may have other red dots. */
export const starMapChanges = [
  MsgCMD.HYXPBATTLECHANGE,
  MsgCMD.ZWSD_LUNPAN_UPLV,
  MsgCMD.ZWSD_EQUIP_UPLV,
  MsgCMD.ZWSD_CONVER,
] as const;
