export interface BouncingDotProps {
  size: number
  gap: number
  color: string
  duration: number
  delay: number
}
