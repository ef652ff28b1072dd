/** What an open game may show or hold otherwise than a page that is loaded anew, by the reason for it. */
const reasons: Record<string, readonly RegExp[]> = {
  'Lines of the chat are not kept.': [/^Chat(Service|Control)\b/],
  'What the player has yet to send waits in its field, and so does what came back.': [
    / shows \[\(typed\) [^|]*\] in place of \[\]/,
  ],
  'What was chosen last stays: a day, a tower, a page, a tick.': [
    /\[SetUser\/tick\.png\] in place of \[\]/,
    /^LeadActorService\.(type|dressSkill|skillBack)\b/,
  ],
  'It counts on from the login, or between two replies.': [
    /^OnlineRewardsService\./,
    /^Ad(GongXi|Award)Ui shows/,
    /^(Ad|Secret|Defense)Service\.\S*([aA]ward|[mM]inute)\b/,
  ],
  'Only a login tells it, and nothing shows it.': [
    /^(UserDataModel\.|MarriageService\.state)\b/,
    /\.trigger(Type|Param|Speed)\b/,
  ],
  'Its dot is lit until each of its pages was shown since the start.': [
    /^red dots shows \[\] in place of \[ActivitySubtractionDiscountsService\]/,
  ],
  'Switched on, the dungeon takes what it has found while the player looks on.': [
    /^AsgardIndianaControl shows \[AsgardIndiana\/\w+\.png\] in place of \[\]/,
  ],
  'Whose guild takes part is led on to the battle.': [/^GuildBattleControl, GuildBattle says .* and takes it back/],
  'Its tab shows once the server has told when it is open.': [/^activity 1026\b/],
  'Nothing leads to its map when the event is over.': [/^FireCityMajor shows/],
  'Its window asks for it each time.': [/^GuildHallService\.associationFightNum\b/, /^RankMatchService\.groupName\b/],
  'Only the fight itself tells its damage.': [/^GuildBossControl shows \[上次挑战伤害/],
  'It tells of a fight that goes otherwise each time.': [/^FightHitInfoUi shows/],
  'Its clocks are drawn with pictures of digits.': [/^BountyService shows \[PublicImage\/fnt\//],
  'A mission that was just started stands above those that wait.': [
    /^BountyService shows \[Bounty\/b_quality\d\.png .* 加 速 \|/,
  ],
  'They are reached from another window, which fetches what they show.': [
    /^(ArenaFight(Panel|Day)|SecretAIFight)Control\b/,
    /^line-up WBMJATTACK does nothing/,
    /^(TeamArena(Fight|Match)|ZiNvSelectUi|AsgardIndianaShop) (shows|does nothing)/,
    /^(XunBaoTip|TeamZBSBuy|TreasureMapSynthesisUI) (has refused|does nothing)/,
  ],
  'Nothing leads to the offer of a pass that was bought. It closes when that is told.': [
    /^(ApplianceMakes|HeavenWarToken|JingJieOrder|(Penglai)?WarMakes|TTZL|WangZuoOrder)Buy (shows \[\]|has refused)/,
  ],
  'While nobody can be challenged, teams of the computer are drawn at random.': [/^LDLTFightPanelControl\b.*守将/],
};

export const mayDiffer = (finding: string): boolean =>
  Object.values(reasons).some((findings) => findings.some((it) => it.test(finding)));
