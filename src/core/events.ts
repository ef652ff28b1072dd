import { MsgCMD as areas } from '../../generated/areas/events.ts';

/** The events of the areas, which the build joins out of their `events.ts`, and one of `src/ui/`. */
export const MsgCMD = {
  ...areas,
  /** Another main view shows, or the same without its windows, or an activity's icon may come or go. */
  GET_ALLACTIVITY_MSG: 101,
} as const;

/** The events of `src/core/`, `src/ui/` and `src/login/`. The areas' numbers begin at 1,000. */
export const MsgCMDCore = {
  LOAD_NUM: 1,
  SELECT_SERVICE: 2,
  SELECT_MAIN_SERVICE: 3,
  GET_LIST: 4,
  NOTICE_GETMSG: 5,
  YinSi_OK: 6,
  SHOW_TIPS: 7,
  LOGIN_ERROR: 8,
  REMOVE_LOGIN_VIEW: 9,
  REMOVE_SELECT_SERVICE_VIEW: 10,
  ADD_SELECTSERVICE: 11,
  REMOVE_AGAIN_LOGIN: 12,
  COST_PANEL: 13,
  OPEN_PANEL: 14,
  REFRESH_ACTIVTY_RED: 15,
  RUSH_JIJIN_RED: 16,
  SDK_MSG: 17,
  SDK_POINT: 18,
} as const;
