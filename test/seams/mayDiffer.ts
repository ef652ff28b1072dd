/** What an open game may show or hold otherwise than a page that is loaded anew, each with its reason. */
const rows: readonly [finding: RegExp, reason: string][] = [
  [/^Chat(Service|Control)\b/, 'Lines of the chat are not kept.'],
  [/^OnlineRewardsService\./, 'It counts on from the login.'],
  [/^(Ad|Secret|Defense)Service\.\S*([aA]ward|[mM]inute)\b/, 'Between two replies the client adds up what has grown.'],
  [/^UserDataModel\./, 'Beside what is live it keeps the record of the login.'],
  [/\.trigger(Type|Param|Speed)\b/, 'The guide only reports its steps to the server.'],
  [/\.activityId\b/, 'A feature answers for the run that was looked at last.'],
  [
    /^(RankMatchService\.selectWeek|(RankMatch|Tower|HeroDefendLineup|Defense|GuildDogz)Control|TowerSubService\.type)\b/,
    'The chosen day, tower, line-up, beast or part of the map stays.',
  ],
  [/^FirstChargeService\.type|\[SetUser\/tick\.png\] in place of \[\]/, 'So does a chosen tab, and a tick.'],
  [/^BountyService shows \[PublicImage\/fnt\//, 'Its clocks are drawn with pictures of digits.'],
  [/^GuildBossControl shows \[上次挑战伤害/, 'The damage of the last fight is told once.'],
  [/^ArenaFight(Panel|Day)Control\b/, 'They are reached from the arena, which fetches what they show.'],
  [/^LDLTFightPanelControl\b.*守将/, 'While nobody can be challenged, teams of the computer are drawn at random.'],
];

export const mayDiffer = (finding: string): boolean => rows.some(([pattern]) => pattern.test(finding));
