/** A player's name with their server, for places where players of several servers meet: "S3 赵云". */
export const playerName = ({ sid, name = '' }: { sid?: number | string; name?: string }): string =>
  sid ? `S${sid} ${name}` : name;
