export const CountryCode = { CN: 'cn', ID: 'id' } as const;

/** Names of map effects. */
export const AniId = { ID_RABBIT: '1001' } as const;

/** Kinds of work that the server alone counts. */
export const SERVER_TASKS = [20006, 20011, 20015, 20018, 20019, 20024, 20033, 20052, 20053] as const;
