/** The element that holds the app: on a wide window it is a column of it. */
export const APP_FRAME_ID = 'app-frame'
