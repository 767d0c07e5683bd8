/** The name of a player among those of other servers: "S3 赵云". */
export const playerName = ({ sid, name = '' }: { sid?: number | string; name?: string }): string =>
  sid ? `S${sid} ${name}` : name;
