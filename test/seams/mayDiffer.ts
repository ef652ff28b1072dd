/** Findings that aren't faults, by the reason why an open game may differ there from a page that is loaded anew. */
const reasons: Record<string, readonly RegExp[]> = {
  'Lines of the chat are not kept.': [/^Chat(Service|Control)\b/],
  "Words that the player hasn't sent yet, or that didn't arrive, wait in their input.": [
    / shows \[\(typed\) [^|]*\] in place of \[\]/,
  ],
  "The player's last choice stays: a day, a tower, a page, a tick.": [
    /\[SetUser\/tick\.png\] in place of \[\]/,
    /^LeadActorService\.(type|dressSkill|skillBack)\b/,
  ],
  'These values count on from the login, or between two replies.': [
    /^OnlineRewardsService\./,
    /^Ad(GongXi|Award)Ui shows/,
    /^(Ad|Secret|Defense)Service\.\S*([aA]ward|[mM]inute)\b/,
  ],
  "The player's power before it was last worked out says nothing of now.": [/^PowerUtil\.lastPower\b/],
  'Only a login tells these values, and nothing shows them.': [
    /^(UserDataModel\.|MarriageService\.state)\b/,
    /\.trigger(Type|Param|Speed)\b/,
  ],
  "The discount cart's red dot is lit until each of its pages was shown since the start.": [
    /^red dots shows \[\] in place of \[ActivitySubtractionDiscountsService\]/,
  ],
  "With automatic claims, the dungeon's finds are taken only while its window is open.": [
    /^AsgardIndianaControl shows \[AsgardIndiana\/\w+\.png\] in place of \[\]/,
  ],
  'A member of a guild that takes part is led on to the guild battle.': [
    /^GuildBattleControl, GuildBattle says .* and takes it back/,
  ],
  "The war souls' tab shows once the server has told when they are open.": [/^activity 1026\b/],
  "Nothing leads to the beacon cities' map when the event is over.": [/^FireCityMajor shows/],
  'The windows that show these values ask for them each time.': [
    /^GuildHallService\.associationFightNum\b/,
    /^RankMatchService\.groupName\b/,
  ],
  'Only the fight itself tells the last damage done to the guild boss.': [/^GuildBossControl shows \[上次挑战伤害/],
  'This window tells of a fight, which goes otherwise each time.': [/^FightHitInfoUi shows/],
  "The missions' clocks are drawn with pictures of digits.": [/^BountyService shows \[PublicImage\/fnt\//],
  'A mission that was just started stands above those that wait.': [
    /^BountyService shows \[Bounty\/b_quality\d\.png .* 加 速 \|/,
  ],
  'These windows are reached from another one, which fetches what they show.': [
    /^(ArenaFight(Panel|Day)|SecretAIFight)Control\b/,
    /^line-up WBMJATTACK does nothing/,
    /^(TeamArena(Fight|Match)|ZiNvSelectUi|AsgardIndianaShop) (shows|does nothing)/,
    /^(XunBaoTip|TeamZBSBuy|TreasureMapSynthesisUI) (has refused|does nothing)/,
  ],
  'Nothing leads to the offer of a pass that was bought. An open one closes when the server tells that.': [
    /^(ApplianceMakes|HeavenWarToken|JingJieOrder|(Penglai)?WarMakes|TTZL|WangZuoOrder)Buy (shows \[\]|has refused)/,
  ],
  'While nobody can be challenged, teams of the computer are drawn at random.': [/^LDLTFightPanelControl\b.*守将/],
};

/**
 * Takes the bare line as differingIn builds it, before main.ts puts the check and command in
 * front: most patterns start with ^ and would no longer match behind such a prefix. One match in
 * any group is enough, and the keys of the reasons only serve the reader. "PowerUtil.lastPower is
 * 120 in place of 90" gives true, so the whole line is dropped, with whatever else that window
 * shows wrongly. A pattern should thus be as narrow as its reason. It also sees just the first 200
 * characters of each bracket, with line breaks turned into spaces. Without the g flag, no pattern
 * carries a position from one call to the next.
 */
export const mayDiffer = (finding: string): boolean =>
  Object.values(reasons).some((findings) => findings.some((it) => it.test(finding)));
