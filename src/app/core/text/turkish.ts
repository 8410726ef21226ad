// Names in the registry are Turkish whatever language the phone speaks: i is the small İ, and ı the small I.
export const upper = (text: string): string => text.toLocaleUpperCase('tr');
export const lower = (text: string): string => text.toLocaleLowerCase('tr');
