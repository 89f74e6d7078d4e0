/** Whether a sheet or another modal route is in front: the names of their files end like this. */
export const isModalPath = (pathname: string) => pathname.endsWith('-modal')
