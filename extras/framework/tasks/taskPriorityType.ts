/** How soon something is loaded. */
export const TaskPriorityType = { LOW: -1, HIGH: 0, IMMEDIATELY: 1 } as const;
