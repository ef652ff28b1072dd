export const events = [
  /** The state of one of the draws has changed. */
  'RECRUIT_MSG',
  /** The purchases of the summons' gift packs have changed. */
  'RECRUIT_LIBAO_REFRESH',
  /** The points of the race recruits have changed. */
  'RECRUITGRADE_CJ',
  /** A draw that was repeated from its result screen has been answered. */
  'RECRUIT_OK',
  /** A talisman or relic draw is ready; the summon screen sends it when its orbs have met. */
  'RECRUIT_FABAO_EFFECT',
  /** The player wants to draw war souls; the summon screen sends the draw after its effect. */
  'ANTIHEAVENWARSOULRECORD_AGAIN',
  'ANTIHEAVENWARSOULRECORD_GETRECORDMSG',
  /** A feature has done an affair that the daily assistant may have asked for. */
  'MAID_TRANS_JKOK',
];
