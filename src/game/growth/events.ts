export const events = [
  /** The list of talismans or of their fragments has changed; 1: its order stays. */
  'TALISMAN_MSG',
  /** 1: a talisman was improved, or the main talisman set was saved; -1: talismans were composed. */
  'TALISMAN_UP',

  /** War souls were loaded or won. */
  'SOUL_GETMSG_SUCCESS',
  'SOUL_WEAR_SUCCESS',
  'SOUL_REMOVE_SUCCESS',
  'SOUL_UPLV_SUCCESS',
  'SOUL_BE_REBORN_SUCCESS',
  'SOUL_RECOVERY_SUCCESS',
  /** A war soul was ticked for recycling, or no longer is. */
  'SOUL_RE_SELECT_WON',

  /** The relics have changed. */
  'ARTIFACT_GET_MSG',
  /** The choice in the shrine has changed, or the day's rebirths were counted. */
  'SHRINE_SELECT',
  /** The top heroes of the god-of-war hall have changed. */
  'WUSHENDIAN_MSG',
  /** A slot of the hall has changed. */
  'WUSHENDIAN_UPDATA',

  /** The server has told the children or their line-up, or one was obtained or reborn. */
  'ZINV_MSG',
  /** A child gained a level or a star. */
  'ZINV_UP',
  /** A child was composed. */
  'ZINV_COM',
  /** The player has changed the children's line-up; it isn't saved yet. */
  'ZINV_CHENAGE_BATTLE',
  /** The children's line-up was saved. */
  'ZINV_GOBATTLE',
  'ZINVEUIP_DRESS',
  'ZINVEUIP_UNDRESS',
  'ZINVEUIP_UPSTAR',
];
