/** The vault key of an entry that belongs to one captain and goes when they sign out. */
export const privateKey = (owner: string, name: string): string => `private:${owner}:${name}`;
