// In milliseconds, as the query cache and timers take them: `staleTime: 5 * minute`.
export const second = 1000;
export const minute = 60 * second;
export const hour = 60 * minute;
export const day = 24 * hour;
